/*
 * Stores the latest progress, from the binding or a direct call, and writes it to the renderer's
 * shader override.
 */
using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine.Progressbar;

/// <summary>Passes the field's value, a float from 0 to 1, to its renderer's shader as "_Progress".</summary>
public class GUIProgressbar : MaskableBinding<Renderer>
{
    private static readonly ShaderId ProgressId = "_Progress";
    private float _progress;

    public static GUIProgressbar Create(string name)
    {
        var bar = Objects.Instantiate(ServiceLocator.Get<IGUITemplates>().ProgressBarTemplate!);
        bar.Name = name;
        return bar.Get<GUIProgressbar>()!;
    }

    public void SetProgress(float progress)
    {
        _progress = progress;
        Renderer?.Overrides.Set(ProgressId, progress);
    }

    /// <summary>
    /// Applies progress stored before awakening, or 0 if none was set.
    /// </summary>
    protected override void OnAwake() => SetProgress(_progress);

    protected override void OnDataChange(object?[]? values)
    {
        // Null, an empty array or a null first value keeps the last progress; a non-float, such as
        // a boxed int 1, gives 0.
        if (values is [{ } value, ..])
            SetProgress(value as float? ?? 0);
    }
}
