namespace Talvo.Art.Modelling;

/// <summary>Transforms for placing parts in a model. Angles are in degrees.</summary>
public static class Pose
{
    /// <summary>Mirrors the x axis.</summary>
    public static readonly Matrix4x4 Mirrored = Matrix4x4.CreateScale(-1, 1, 1);

    public static Matrix4x4 At(float x, float y, float z, float yaw = 0, float pitch = 0, float roll = 0, float scale = 1) =>
        Matrix4x4.CreateScale(scale) * Turned(yaw, pitch, roll) * Matrix4x4.CreateTranslation(x, y, z);

    public static Matrix4x4 Turned(float yaw = 0, float pitch = 0, float roll = 0) =>
        Matrix4x4.CreateFromYawPitchRoll(float.DegreesToRadians(yaw), float.DegreesToRadians(pitch), float.DegreesToRadians(roll));
}
