using System.Numerics;
using Talvo.Art.Figures.Agents;
using Talvo.Art.Modelling;

namespace Talvo.Content.Agents.Posing;

/// <summary>Lets the tie stream and flutter behind what the body does, and fall where there is no wind.</summary>
internal sealed class TieWind(Vector3 wind, float frameTime)
{
    /// <summary>He comes running, so it blows from ahead; a little from below and to the side too, where it shows.</summary>
    public static readonly Vector3 Running = new(7, 6, -9);

    private const int Steps = 4;
    private const int Joints = 4;


    private const float Stiffness = 0.08f;
    private const float HeadRadius = 0.21f;

    /// <summary>From the joint at the neck.</summary>
    private static readonly Vector3 HeadCenter = new(0, 0.24f, 0);

    private static readonly Vector3 Gravity = new(0, -9.8f, 0);

    private readonly Vector3[] _points = new Vector3[Joints + 1];
    private readonly Vector3[] _speeds = new Vector3[Joints + 1];

    /// <summary>Plays a loop until it meets itself, and starts anything else with a tie that has come to rest in the wind.</summary>
    public void Blow(IReadOnlyList<Stance> frames, bool loops)
    {
        var (start, _) = frames[0].InRoot(AgentJoint.Tie1);
        for (var i = 0; i <= Joints; i++)
            _points[i] = start - new Vector3(0, 0, i * AgentSkeleton.TieLength);

        var warmUp = loops ? (frames.Count - 1) * (int)MathF.Ceiling(3 / (frameTime * (frames.Count - 1))) : (int)(1.5f / frameTime);
        for (var i = -warmUp; i < frames.Count; i++)
        {
            var index = loops ? (i + warmUp) % (frames.Count - 1) : Math.Max(0, i);
            if (loops && i == frames.Count - 1)
                index = i;
            // Whole waves fit into a loop.
            var waves = loops ? MathF.Max(1, MathF.Round(frameTime * (frames.Count - 1) * 2.2f)) / (frames.Count - 1) : frameTime * 2.2f;
            Step(frames[index], i < 0 && !loops ? Running : wind, i * waves * MathF.Tau);
            if (i >= 0)
                Turn(frames[i]);
        }
    }

    private void Step(Stance stance, Vector3 air, float wave)
    {
        // Cloth takes on the speed of the air the faster, the stronger it blows.
        var grip = 3 + 1.6f * air.Length();
        var (anchor, _) = stance.InRoot(AgentJoint.Tie1);
        var (chestPlace, chestTurn) = stance.InRoot(AgentJoint.Chest);
        var (neck, headTurn) = stance.InRoot(AgentJoint.Head);
        var head = neck + Vector3.Transform(HeadCenter, headTurn);
        var from = _points[0];
        for (var step = 1; step <= Steps; step++)
        {
            var time = frameTime / Steps;
            _points[0] = Vector3.Lerp(from, anchor, step / (float)Steps);
            for (var i = 1; i <= Joints; i++)
            {
                var before = _points[i];
                var gust = MathF.Sin(wave - i * 1.3f) * air.Length() * 0.22f;
                _speeds[i] += ((air + new Vector3(gust, -gust * 0.6f, 0) - _speeds[i]) * grip + Gravity) * time;
                var point = before + _speeds[i] * time;
                var way = Vector3.Normalize(point - _points[i - 1]);
                if (i > 1)
                    way = Vector3.Normalize(Vector3.Lerp(way, Vector3.Normalize(_points[i - 1] - _points[i - 2]), Stiffness));
                point = _points[i - 1] + way * AgentSkeleton.TieLength;
                _points[i] = KeepOutside(point);
                _speeds[i] = (_points[i] - before) / time;
            }
        }

        Vector3 KeepOutside(Vector3 point)
        {
            if (Vector3.Distance(point, head) < HeadRadius)
                point = head + Vector3.Normalize(point - head) * HeadRadius;
            point.Y = MathF.Max(0.01f, point.Y);
            var rest = AgentSkeleton.PlaceOf(AgentJoint.Chest);
            var inChest = Vector3.Transform(point - chestPlace, Quaternion.Conjugate(chestTurn)) + rest;
            var depth = 0.015f - AgentBody.Trunk(inChest);
            return depth <= 0 ? point : point + Vector3.Transform(AgentBody.Trunk.NormalAt(inChest, 0.004f), chestTurn) * depth;
        }
    }

    private void Turn(Stance stance)
    {
        var (_, parent) = stance.InRoot(AgentJoint.Chest);
        for (var i = 0; i < Joints; i++)
        {
            var way = Vector3.Normalize(Vector3.Transform(_points[i + 1] - _points[i], Quaternion.Conjugate(parent)));
            var turn = ShortestTurn(-Vector3.UnitZ, way);
            stance[AgentJoint.Tie1 + i] = turn;
            parent *= turn;
        }
    }

    private static Quaternion ShortestTurn(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to) + 1e-5f));
}
