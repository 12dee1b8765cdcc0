/*
 * Shows a pigeon's remaining time as a number, which callers set through ProgressInSecs, and as a
 * ring that follows PigeonUpdate while the component is enabled.
 */
using Korvat.GUIEngine;
using Stage;
using Talvo.Events;

namespace Talvo.Bosses;

/// <summary>The HUD's timer of an active pigeon.</summary>
public class PigeonProgress : Script
{
    private static readonly ShaderId FillId = "_Progress";

    public TextLabel? progress;

    /// <summary>A radial fill that shows the fraction of the time left.</summary>
    public Renderer? ring;

    private readonly GuiText _progressText = new();
    private PigeonEvents _events = null!;

    public uint ProgressInSecs
    {
        get;
        set
        {
            // An unchanged second, or an initial 0, doesn't touch the label.
            if (field == value)
                return;
            field = value;
            progress?.SetCharacters(_progressText.Append((long)value, startIdx: 0).GetBuffer());
        }
    }

    protected override void OnEnabled()
    {
        _events = EventLocator.Find<PigeonEvents>();
        _events.PigeonUpdate.AddListener(OnPigeonUpdate);
    }

    protected override void OnDisabled() => _events.PigeonUpdate.RemoveListener(OnPigeonUpdate);

    /// <summary>
    /// At 2.5 of 10 seconds the fill is 0.75. A duration of 0 gives 0 without dividing.
    /// </summary>
    private void OnPigeonUpdate(uint id, float duration, float elapsed) =>
        ring?.Overrides.Set(FillId, elapsed < duration ? 1 - elapsed / duration : 0);
}
