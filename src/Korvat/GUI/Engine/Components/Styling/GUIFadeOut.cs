namespace Korvat.GUIEngine.Components;

/// <summary>On the root of a screen or tab, fades the view out when it is closed. It runs on unscaled time.</summary>
public sealed class GUIFadeOut : GUIComponent
{
    public float Duration = 0.14f;

    /// <summary>Completes when the view is invisible, inactive or destroyed.</summary>
    public async Task Play()
    {
        var entrances = new List<GUIEntrance>();
        SceneObject.GetAllInChildren(entrances);
        foreach (var entrance in entrances.Where(entrance => entrance.IsPlaying))
            entrance.Finish();
        for (var t = 0f; t < 1 && this.Exists() && IsActiveAndEnabled; t += MathF.Min(Clock.UnscaledDelta, GUIEntrance.MaxStep) / Duration)
        {
            RectTransform.Opacity = 1 - t * t;
            await Wait.NextFrame;
        }
        RectTransform.Opacity = 0;
    }
}
