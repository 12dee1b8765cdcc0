/*
 * Looks for layout defects such as overflowing, tiny or untranslated texts in a narrow portrait
 * window. One test checks bare copies of all view templates but one, another the running gallery,
 * whose controllers have filled in the contents. Both go through the languages and gather the
 * defects with their language code, so that one failure shows them all. Two further tests make
 * sure that the font covers the texts and that the layout check itself finds what it should.
 */
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Data;
using Talvo.DevTools.Gallery;

namespace Talvo.Game.Tests.Screens;

public sealed class LayoutTests : ScreenTest
{
    /// <summary>The narrowest shape that the views are designed for.</summary>
    public LayoutTests() => Resize(1125, 2436);

    private static AssetManager Assets => ServiceLocator.Get<AssetManager>();

    [Fact]
    public void Every_view_template_fits_in_every_language()
    {
        var views = AssetDataBase
            .All<GUIPanelData>(DataBaseType.GUIPanels)
            .Select(panel => panel.GUIPanel.Name!)
            .Except([Talvo.GUI.GUIMysteryBox3D.PanelName])
            .ToList();
        var defects = new List<string>();

        InEveryLanguage(language =>
            defects.AddRange(views.SelectMany(view => Check(view, ActivateAll)).Select(defect => $"{language} {defect}"))
        );

        // Guards against an empty or wrong list of views, with which the test would pass without
        // checking anything.
        Assert.Contains(nameof(GUIGalleryDialog), views);
        Assert.True(defects.Count == 0, string.Join('\n', defects));
    }

    [Fact]
    public void The_gallery_fits_in_every_language_when_its_controllers_have_filled_it()
    {
        Finish(new GalleryController(new()).ShowAsync(alignZpos: true));
        var defects = new List<string>();

        InEveryLanguage(language =>
        {
            foreach (var control in (string[])["OnCards", "OnControls", "OnWidgets"])
            {
                Tap(control);
                // Searches the whole safe area after each tap, so the gallery's frame is checked
                // along with the page just opened.
                defects.AddRange(LayoutCheck.Find(Gui.SafeArea.SceneObject).Select(defect => $"{language} {defect}"));
            }
        });

        Assert.True(defects.Count == 0, string.Join('\n', defects));
    }

    [Fact]
    public void The_font_has_room_for_the_glyphs_of_all_languages_together()
    {
        var missing = new HashSet<char>();

        // UnionWith runs the query at once, while the texts of that language are loaded. The set
        // lists a character once even if several languages lack it.
        InEveryLanguage(_ =>
            missing.UnionWith(
                from character in ServiceLocator.Get<LocalizationService>().Texts!.Values.SelectMany(text => text.AsString() ?? "")
                where !char.IsWhiteSpace(character) && Font.Default.GetGlyph(character, isBold: true).Code == Font.MissingGlyph
                select character
            )
        );

        Assert.Empty(missing);
    }

    [Fact]
    public void The_check_reports_each_kind_of_defect()
    {
        // Each case damages the OK button of a fresh copy of the gallery dialog in one way. The
        // first two differ in degree: the longer label no longer fits at all, while the shorter
        // one fits but is shrunk below 34.
        var white = Assets.LoadAsset<Sprite>(GeneralAssetData.GetData().TEX_White1x1);
        (Action<SceneObject> Break, string Defect)[] cases =
        [
            (button => Label(button).Text = "A label that is far too long for this small button", "overflows its rectangle"),
            (button => Label(button).Text = "A somewhat long label", "is smaller than 34"),
            (button => button.Transform.LocalScale = new(0.5f), "is smaller than 34"),
            (button => Label(button).Text = "\u0378", "has a missing glyph"),
            (button => Label(button).Text = "ExitDialog", "is a raw text id"),
            (button => Label(button).Text = "No_Such", "is a raw text id"),
            (button => Label(button).Text = "Day {0}", "has a format placeholder"),
            (button => button.GetInChildren<SpriteRenderer>()!.Sprite = white, "shows the white fallback sprite"),
            (button => button.Transform.LocalPosition += new System.Numerics.Vector3(160, 0, 0), "is a control outside the window"),
        ];

        Assert.All(
            cases,
            test =>
                Assert.Contains(
                    test.Defect,
                    Assert.Single(Check(nameof(GUIGalleryDialog), view => test.Break(view.FindInChildren("OnOk")!)))
                )
        );

        static TextLabel Label(SceneObject button) => button.GetInChildren<TextLabel>()!;
    }

    /// <summary>Checks a copy of a view's template without running a frame, so that it needs no controller.</summary>
    private static List<string> Check(string viewName, Action<SceneObject> prepare)
    {
        var view = Objects.Instantiate(Assets.LoadViewTemplate(viewName)!, Gui.SafeArea);
        // The template's root must carry the component of the class it is named after.
        Assert.Equal(viewName, view.Get<GUIBase>()?.GetType().Name);
        prepare(view);
        var defects = LayoutCheck.Find(view);
        // Many copies are checked within one frame, so each has to be gone before the next one is
        // created.
        Objects.DestroyNow(view);
        return defects;
    }

    /// <summary>Activates the whole hierarchy, including list entries and objects that are hidden until code shows them.</summary>
    private static void ActivateAll(SceneObject root)
    {
        root.IsActive = true;
        foreach (var child in root.Transform.Children)
            ActivateAll(child.SceneObject);
    }
}
