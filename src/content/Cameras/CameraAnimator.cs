using Talvo.Cameras;
using Talvo.Content.Agents.Animators;
using static Talvo.Cameras.CameraEventNode.ECharacterAction;

namespace Talvo.Content.Cameras;

/// <summary>
/// Builds the camera's animator controller. Any state transitions to the move whose action id is set, and returns to idle when the move
/// ends.
/// </summary>
internal static class CameraAnimator
{
    private const string Action = "CameraAnimStateId";
    private const float Fade = 0.15f;
    private const float SlowFade = 0.5f;

    public static AnimatorController Make()
    {
        var controller = new AnimatorController { Name = "Camera" };
        controller.Parameters.AddRange([
            new(Action, ParameterKind.Int),
            new("End", ParameterKind.Bool),
            new("EndGame", ParameterKind.Bool),
            new("Scaled", ParameterKind.Bool),
            new("Flying", ParameterKind.Bool),
        ]);
        controller.Layers.Add(CreateMoveLayer());
        controller.Layers.Add(CreateTurnLayer());
        return controller;
    }

    private static AnimatorLayer CreateMoveLayer()
    {
        var layer = new AnimatorLayer();
        var rest = layer.State(nameof(Idle), null);
        rest.Behaviours.Add(new ResetCameraState());
        AddVictoryMove(layer);
        foreach (var move in CameraMoves.All)
        {
            var state = layer.State(move.Name, move.ToClip());
            layer.FromAnyStateTo(state, Fade, new Condition(Action, Comparison.Equal, (int)move.Action));

            // The slope-end moves keep their action id until the idle state is reached, so that other moves cannot interrupt them.
            if (move.Action is not (MoveDownwardEnd or MoveUpwardEnd))
                state.Behaviours.Add(new ResetCameraState());
            if (!move.HoldsLastKey)
                state.Then(rest, Fade);
        }
        return layer;
    }

    private static void AddVictoryMove(AnimatorLayer layer)
    {
        var move = CameraMoves.Victory;
        var look = layer.State(move.Name, move.ToClip());
        look.Behaviours.Add(new ResetCameraEndGame());
        layer.FromAnyStateTo(look, Fade, new("End", Comparison.Set), new("EndGame", Comparison.NotSet));
        var end = new CameraMove(move.Action, move.Keyframes[^1] with { Time = 0 }, move.Keyframes[^1]);
        look.Then(layer.State("End", end.ToClip()), 0);
    }

    /// <summary>Widens the field of view in bends.</summary>
    private static AnimatorLayer CreateTurnLayer()
    {
        var layer = new AnimatorLayer();
        var straight = layer.State("Straight", null);
        layer.State("Cam_CH_TurnStart", new CameraMove(TurnStart, new(0), new(0.6f, Zoom: 1.06f)).ToClip());
        layer.State("Cam_CH_TurnMid", new CameraMove(TurnMid, new(0, Zoom: 1.06f), new(0.8f)).ToClip()).Then(straight, SlowFade);
        return layer;
    }
}
