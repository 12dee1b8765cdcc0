using System.Numerics;

namespace Stage;

/// <summary>Common interpolation and rotation maths. Every parameter t is clamped to 0..1.</summary>
public static class Geometry
{
    private const float DegreesToRadians = MathF.PI / 180;

    public static float Lerp(float from, float to, float t) => t >= 1 ? to : from + (to - from) * MathF.Max(t, 0);

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => t >= 1 ? to : from + (to - from) * MathF.Max(t, 0);

    public static Color Lerp(Color from, Color to, float t) =>
        new(Lerp(from.R, to.R, t), Lerp(from.G, to.G, t), Lerp(from.B, to.B, t), Lerp(from.A, to.A, t));

    /// <summary>Normalized linear interpolation along the shortest arc.</summary>
    public static Quaternion Blend(Quaternion from, Quaternion to, float t) => Quaternion.Lerp(from, to, Math.Clamp(t, 0, 1));

    /// <summary>Never overshoots, and returns the target exactly on arrival.</summary>
    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    /// <summary>Never overshoots, and returns the target exactly on arrival.</summary>
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        var offset = to - from;
        var length = offset.Length();
        return length <= step ? to : from + offset * (step / length);
    }

    /// <summary>Rotates a direction by at most the given angle, preserving its length.</summary>
    public static Vector3 RotateTowards(Vector3 from, Vector3 to, float radians)
    {
        var length = from.Length();
        if (length == 0 || to == Vector3.Zero)
            return from;
        var start = from / length;
        var end = Vector3.Normalize(to);
        var axis = Vector3.Cross(start, end);
        var angle = MathF.Atan2(axis.Length(), Vector3.Dot(start, end));
        if (angle <= radians)
            return end * length;
        if (axis.LengthSquared() < 1e-12f)
            axis = Vector3.Cross(start, MathF.Abs(start.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX);
        return Vector3.Transform(from, Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), radians));
    }

    /// <summary>A critically damped spring that reaches the target in about the given time without oscillating.</summary>
    public static float SmoothDamp(float from, float to, ref float velocity, float time, float delta)
    {
        var pull = 2 / MathF.Max(time, 0.0001f);
        var fade = MathF.Exp(-pull * delta);
        var gap = from - to;
        var drift = (velocity + pull * gap) * delta;
        velocity = (velocity - pull * drift) * fade;
        return to + (gap + drift) * fade;
    }

    public static float SmoothStep(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>The angle between two rotations, from 0 to 180 degrees.</summary>
    public static float Angle(Quaternion a, Quaternion b)
    {
        var between = Quaternion.Conjugate(a) * b;
        var sine = new Vector3(between.X, between.Y, between.Z).Length();
        return 2 * MathF.Atan2(sine, MathF.Abs(between.W)) / DegreesToRadians;
    }

    /// <summary>Applied z, then x, then y. A positive yaw (y) turns +z toward +x.</summary>
    public static Quaternion FromEuler(Vector3 degrees)
    {
        var radians = degrees * DegreesToRadians;
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>Returns degrees from -180 to 180, so that similar rotations give similar angles. At gimbal lock, z is 0.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        double x = rotation.X,
            y = rotation.Y,
            z = rotation.Z,
            w = rotation.W;
        var sinePitch = 2 * (w * x - y * z);
        var rollSide = 2 * (x * y + w * z);
        var rollUp = 1 - 2 * (x * x + z * z);
        var cosinePitch = Math.Sqrt(rollSide * rollSide + rollUp * rollUp);
        var isUpright = cosinePitch < 1e-5;
        var yaw = isUpright
            ? Math.Atan2(2 * (w * y - x * z), 1 - 2 * (y * y + z * z))
            : Math.Atan2(2 * (x * z + w * y), 1 - 2 * (x * x + y * y));
        var roll = isUpright ? 0 : Math.Atan2(rollSide, rollUp);
        return new Vector3(
            (float)double.RadiansToDegrees(Math.Atan2(sinePitch, cosinePitch)),
            (float)double.RadiansToDegrees(yaw),
            (float)double.RadiansToDegrees(roll)
        );
    }

    /// <summary>The rotation that points +z along a direction; identity for a zero direction.</summary>
    public static Quaternion LookRotation(Vector3 forward, Vector3? up = null)
    {
        if (forward.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var side = Vector3.Cross(up ?? Vector3.UnitY, z);
        if (side.LengthSquared() < 1e-12f)
            side = Vector3.Cross(-MathF.CopySign(1, z.Y) * Vector3.UnitZ, z);
        if (side.LengthSquared() < 1e-12f)
            side = Vector3.UnitX;
        var x = Vector3.Normalize(side);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Whether two points are less than 0.01 mm apart.</summary>
    public static bool AreSame(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f;
}
