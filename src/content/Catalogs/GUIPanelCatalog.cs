/*
 * Packs one panel entry per view template, in the order in which the content returns them, and
 * then the mystery box view.
 */
using Talvo.Content.Building;
using Talvo.Content.Screen;
using Talvo.Data;
using Talvo.GUI;

namespace Talvo.Content.Catalogs;

/// <summary>Lists the template of every <see cref="ViewTemplate{TView}"/>, and the mystery boxes' 3D view.</summary>
internal sealed class GUIPanelCatalog : Catalog<GUIPanelDataBase, GUIPanelData>
{
    private IViewTemplate[] _views = [];

    protected override GUIPanelData[] Entries =>
        [
            .. _views
                .Select(view => view.ViewName)
                .Append(GUIMysteryBox3D.PanelName)
                .Select(name => new GUIPanelData { GUIPanel = Asset(name) }),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        // Must come before the base call, which reads Entries: with _views still empty, only the
        // mystery box panel would be listed.
        _views = await content.All<IViewTemplate>();
        await base.AddTo(content);
    }
}
