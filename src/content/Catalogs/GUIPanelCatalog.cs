using Talvo.Content.Building;
using Talvo.Content.Screen;
using Talvo.Data;

namespace Talvo.Content.Catalogs;

/// <summary>Lists the template of every <see cref="ViewTemplate{TView}"/>.</summary>
internal sealed class GUIPanelCatalog : Catalog<GUIPanelDataBase, GUIPanelData>
{
    private IViewTemplate[] _views = [];

    protected override GUIPanelData[] Entries => [.. _views.Select(view => new GUIPanelData { GUIPanel = Asset(view.ViewName) })];

    public override async Task AddTo(ContentBuilder content)
    {
        _views = await content.All<IViewTemplate>();
        await base.AddTo(content);
    }
}
