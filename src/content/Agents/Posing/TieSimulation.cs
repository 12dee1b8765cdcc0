using Talvo.Art.Figures.Agents;
using Talvo.Art.Modelling;

namespace Talvo.Content.Agents.Posing;

/// <summary>Simulates the tie as a chain that flutters in the wind and falls without it.</summary>
internal sealed class TieSimulation(Func<float, Vector3> wind, float frameTime)
{
    /// <summary>The head wind while running, angled up and sideways so that the tie is visible.</summary>
    public static readonly Vector3 Running = new(7, 7, -9);

    private const int Steps = 4;
    private const int Joints = 4;
    private const float WarmUp = 2;

    /// <summary>Gusts per second.</summary>
    private const float Gusts = 2.2f;

    private const float Stiffness = 0.08f;

    /// <summary>The radius of the sphere that the tie cannot enter. It contains the head and the brim of a hat.</summary>
    private const float HeadRadius = 0.27f;

    /// <summary>Relative to the head joint.</summary>
    private static readonly Vector3 HeadCenter = new(0, 0.28f, 0);

    private static readonly Vector3 Gravity = new(0, -9.8f, 0);

    private readonly Vector3[] _points = new Vector3[Joints + 1];
    private readonly Vector3[] _velocities = new Vector3[Joints + 1];

    /// <summary>
    /// Writes the tie's rotations into the frames, after a warm-up. A loop is simulated twice more; the two passes are cross-faded so that
    /// it closes.
    /// </summary>
    public void Simulate(IReadOnlyList<SkeletonPose> frames, bool loops)
    {
        var (start, _) = frames[0].InRootSpace(AgentJoint.Tie1);
        for (var i = 0; i <= Joints; i++)
            _points[i] = start - new Vector3(0, 0, i * AgentSkeleton.TieLength);

        var count = frames.Count - 1;
        if (!loops)
        {
            for (var i = -(int)(WarmUp / frameTime); i <= count; i++)
                Advance(frames[Math.Max(0, i)], wind(i * frameTime), i * frameTime * Gusts);
            return;
        }

        // A loop holds a whole number of gusts.
        var gusts = MathF.Max(1, MathF.Round(count * frameTime * Gusts));
        for (var i = 0; i < count * (int)MathF.Ceiling(WarmUp / (count * frameTime)); i++)
            Advance(frames[i % count], wind(i % count * frameTime), gusts * i / count);
        var first = new Quaternion[count][];
        for (var i = 0; i < count; i++)
            first[i] = Advance(frames[i], wind(i * frameTime), gusts * i / count);
        for (var i = 0; i < count; i++)
        {
            var second = Advance(frames[i], wind(i * frameTime), gusts * i / count);
            for (var joint = 0; joint < Joints; joint++)
                frames[i][AgentJoint.Tie1 + joint] = Quaternion.Slerp(
                    second[joint],
                    first[i][joint],
                    Geometry.SmoothStep(i / (float)count)
                );
        }
        for (var joint = AgentJoint.Tie1; joint <= AgentJoint.Tie4; joint++)
            frames[count][joint] = frames[0][joint];
    }

    /// <summary>Advances the simulation by one frame and writes the joint rotations.</summary>
    private Quaternion[] Advance(SkeletonPose stance, Vector3 air, float gust)
    {
        Step(stance, air, gust * MathF.Tau);
        var rotations = new Quaternion[Joints];
        var (_, parent) = stance.InRootSpace(AgentJoint.Chest);
        for (var i = 0; i < Joints; i++)
        {
            var direction = Vector3.Normalize(Vector3.Transform(_points[i + 1] - _points[i], Quaternion.Conjugate(parent)));
            rotations[i] = ShortestRotation(-Vector3.UnitZ, direction);
            stance[AgentJoint.Tie1 + i] = rotations[i];
            parent *= rotations[i];
        }
        return rotations;
    }

    private void Step(SkeletonPose stance, Vector3 air, float wave)
    {
        // Drag increases with the wind speed.
        var drag = 3 + 1.6f * air.Length();
        var (anchor, _) = stance.InRootSpace(AgentJoint.Tie1);
        var (chestPosition, chestRotation) = stance.InRootSpace(AgentJoint.Chest);
        var (neck, headRotation) = stance.InRootSpace(AgentJoint.Head);
        var head = neck + Vector3.Transform(HeadCenter, headRotation);
        var from = _points[0];
        for (var step = 1; step <= Steps; step++)
        {
            var time = frameTime / Steps;
            _points[0] = Vector3.Lerp(from, anchor, step / (float)Steps);
            for (var i = 1; i <= Joints; i++)
            {
                var before = _points[i];
                var gust = MathF.Sin(wave - i * 1.5f) * air.Length() * 0.42f;
                _velocities[i] += ((air + new Vector3(gust, -gust * 0.6f, 0) - _velocities[i]) * drag + Gravity) * time;
                var point = before + _velocities[i] * time;
                var direction = Vector3.Normalize(point - _points[i - 1]);
                if (i > 1)
                    direction = Vector3.Normalize(Vector3.Lerp(direction, Vector3.Normalize(_points[i - 1] - _points[i - 2]), Stiffness));
                point = _points[i - 1] + direction * AgentSkeleton.TieLength;
                _points[i] = KeepOutside(point);
                _velocities[i] = (_points[i] - before) / time;
            }
        }

        Vector3 KeepOutside(Vector3 point)
        {
            if (Vector3.Distance(point, head) < HeadRadius)
                point = head + Vector3.Normalize(point - head) * HeadRadius;
            point.Y = MathF.Max(0.01f, point.Y);
            var rest = AgentSkeleton.PositionOf(AgentJoint.Chest);
            var inChest = Vector3.Transform(point - chestPosition, Quaternion.Conjugate(chestRotation)) + rest;
            var depth = 0.015f - AgentBody.Trunk(inChest);
            return depth <= 0 ? point : point + Vector3.Transform(AgentBody.Trunk.NormalAt(inChest, 0.004f), chestRotation) * depth;
        }
    }

    private static Quaternion ShortestRotation(Vector3 from, Vector3 to) =>
        Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + Vector3.Dot(from, to) + 1e-5f));
}
