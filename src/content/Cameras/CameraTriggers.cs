using Talvo.Cameras;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;
using Talvo.Track;
using static Talvo.Cameras.CameraEventNode.ECharacterAction;

namespace Talvo.Content.Cameras;

/// <summary>Authors the trigger volumes that start camera moves.</summary>
internal static class CameraTriggers
{
    /// <summary>Long enough for a physics step at any frame rate.</summary>
    private const float ImpactSeconds = 0.1f;

    /// <summary>Metres from the road's axis.</summary>
    private const float MinBendOffset = 0.3f;
    private const float MinGradient = 0.03f;

    /// <summary>
    /// Plays a camera move with an effect event, by briefly spawning a trigger around the owner. The trigger is detached, because
    /// colliders of the same rigid body do not trigger each other.
    /// </summary>
    public static void AddImpact(FxEventManager owner, FxEventType eventType, CameraEventNode.ECharacterAction move) =>
        owner.Add(
            eventType,
            new FxActionInstantiateObject
            {
                Prefab = AddTrigger(SceneObject.Template($"{move}"), move, size: new(8)),
                Parent = owner.Transform,
                ParentPositionOnly = true,
                Duration = ImpactSeconds,
            }
        );

    /// <summary>Adds triggers at the start, middle and end of a road's bend, and at both ends of each slope.</summary>
    /// <param name="path">Points along the road, in its local space.</param>
    public static void AddAlong(SceneObject road, Vector3[] path)
    {
        var bend = Array.FindAll(path, point => MathF.Abs(point.X) > MinBendOffset);
        if (bend.Length > 0)
        {
            Add(TurnStart, bend[0]);
            Add(TurnMid, bend[bend.Length / 2]);
            Add(TurnEnd, bend[^1]);
        }
        var lastSlope = 0;
        for (var i = 0; i < path.Length - 1; i++)
        {
            var gradient = (path[i + 1].Y - path[i].Y) / (path[i + 1].Z - path[i].Z);
            var slope = MathF.Abs(gradient) < MinGradient ? 0 : MathF.Sign(gradient);
            if (slope == lastSlope)
                continue;
            if (slope != 0)
                Add(slope > 0 ? MoveUpwardStart : MoveDownwardStart, path[i]);
            else
                Add(lastSlope > 0 ? MoveUpwardEnd : MoveDownwardEnd, path[i]);
            lastSlope = slope;
        }

        void Add(CameraEventNode.ECharacterAction move, Vector3 point) =>
            AddTrigger(new($"{move}", road.Transform), move, size: new(40, 30, 1)).Transform.LocalPosition = new(0, 0, point.Z);
    }

    private static SceneObject AddTrigger(SceneObject owner, CameraEventNode.ECharacterAction move, Vector3 size)
    {
        owner.Add<CameraEventTrigger>().CharacterActionEvent = move;
        owner.Add<BoxCollider>().Size = size;
        return owner;
    }
}
