using Korvat.Logging;

namespace Korvat.GUIEngine.Components;

/// <summary>A page inside a tab screen. It is stretched over its parent.</summary>
public class GUITab : GUIBase
{
    public override Task<bool> Show()
    {
        if (Transform is RectTransform rect)
            rect.Stretch();
        else
            Log.Debug("The tab {0} needs a RectTransform to fill its parent.", Name);
        return Task.FromResult(true);
    }

    public override Task Hide() => SceneObject.Get<GUIFadeOut>()?.Play() ?? Task.CompletedTask;
}
