/*
 * Lets a countdown and the player compete to complete one result. InitializeEx starts Play without
 * waiting for it, and the close button shares OnBack with the back key; whichever answers first
 * decides.
 */
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

public sealed record PlaceholderVideoModel(int Seconds, bool HasReward) : IGUIModel;

/// <summary>Counts down in real time in place of an ad. Responds with false if the player ends it early. The caller closes it.</summary>
public class PlaceholderVideoController(PlaceholderVideoModel model)
    : GUIBaseScreenController<PlaceholderVideoModel, GUIPlaceholderVideo>(model)
{
    public override Task OnBack() => Respond(false);

    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.CloseText.Set(_model.HasReward ? LocalizationKeys.PLACEHOLDERVIDEO_NOREWARD : LocalizationKeys.PLACEHOLDERVIDEO_CLOSE);
        fields.OnClose.SetOnClickTask(_ => OnBack());
        TaskRunner.Run(Play());
    }

    private async Task Play()
    {
        var fields = _gui.Fields.DataRow;
        for (var end = Clock.RealTime + _model.Seconds; Clock.RealTime < end; await Wait.NextFrame)
        {
            // Checked every frame, because the view can be destroyed or the player can answer
            // during the wait; the fields must not be written after that.
            if (!_gui.Exists() || _taskCompletionSource.Task.IsCompleted)
                return;
            var remaining = (float)(end - Clock.RealTime);
            fields.RemainingTime.SetSingleValue((int)MathF.Ceiling(remaining));
            // With 10 seconds in total and 2.5 remaining, the label shows 3 and the progress is
            // 0.75. A length of 0 never enters the loop, so nothing is divided by zero.
            fields.Progress.SetSingleValue(1 - remaining / _model.Seconds);
        }
        _taskCompletionSource.TrySet(true);
    }
}
