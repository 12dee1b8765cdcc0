namespace Korvat.GUIEngine.Components;

/// <summary>A screen with tab buttons.</summary>
public class GUITabScreen : GUIScreen
{
    /// <summary>The parent of the pages.</summary>
    public SceneObject? tabContainer;
    public List<GUIButton> tabButtons = [];

    /// <summary>Tapped automatically when the view starts.</summary>
    public GUIButton? DefaultButton;

    /// <summary>The tab button of each page, by the class of the page's controller.</summary>
    public Dictionary<Type, EventField> ScreenHighlightedButtons { get; set; } = [];

    /// <summary>Selects a page's button and deselects the others. Does nothing for a page without a button.</summary>
    public void SetHighlightedButton(Type type)
    {
        if (!ScreenHighlightedButtons.TryGetValue(type, out var selected))
            return;
        foreach (var button in ScreenHighlightedButtons.Values)
            button.SetState(button == selected ? ButtonState.Selected : ButtonState.Normal);
    }

    protected override void OnStart()
    {
        base.OnStart();
        DefaultButton?.OnTap(Manager.GUICamera);
    }
}
