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
            // Nothing interrupts the victory move.
            layer.FromAnyStateTo(state, move.Fade, new(Action, Comparison.Equal, (int)move.Action), new("End", Comparison.NotSet));

            // The slope-end moves keep their action id until the idle state is reached, so that other moves cannot interrupt them.
            if (move.Action is not (MoveDownwardEnd or MoveUpwardEnd))
                state.Behaviours.Add(new ResetCameraState());
            if (!move.HoldsLastKey)
                state.Then(rest, move.Fade);
        }
        return layer;
    }

    private static void AddVictoryMove(AnimatorLayer layer)
    {
        var move = CameraMoves.Victory;
        var victory = layer.State(move.Name, move.ToClip());
        victory.Behaviours.Add(new ResetCameraEndGame());
        layer.FromAnyStateTo(victory, move.Fade, new("End", Comparison.Set), new("EndGame", Comparison.NotSet));
        var end = new CameraMove(move.Action, move.Keyframes[^1] with { Time = 0 }, move.Keyframes[^1]);
        victory.Then(layer.State("End", end.ToClip()), 0);
    }

    /// <summary>Widens the field of view in bends.</summary>
    private static AnimatorLayer CreateTurnLayer()
    {
        var layer = new AnimatorLayer();
        var straight = layer.State("Straight", null);
        // This state also ends by itself, because a ride can end in the middle of a bend.
        var start = new CameraMove(TurnStart, new(0), new(0.6f, Zoom: 1.06f), new(4, Zoom: 1.06f));
        layer.State("Cam_CH_TurnStart", start.ToClip()).Then(straight, CameraMoves.SlowFade);
        layer
            .State("Cam_CH_TurnMid", new CameraMove(TurnMid, new(0, Zoom: 1.06f), new(0.8f)).ToClip())
            .Then(straight, CameraMoves.SlowFade);
        return layer;
    }
}
