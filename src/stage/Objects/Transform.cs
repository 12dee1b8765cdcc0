#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public class Transform : Component
{
    public Transform? Parent { get; }
    public IReadOnlyList<Transform> Children { get; }
    public int SiblingIndex { get; set; }

    public Transform? GetChild(string name) => throw null!;

    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; }
    public Vector3 EulerAngles { get; set; }
    public Vector3 LocalPosition { get; set; }
    public Vector3 LocalScale { get; set; }
    public Vector3 WorldScale { get; }
    public Vector3 Right { get; }
    public Matrix4x4 ToWorld { get; }

    public void SetPose(Vector3 position, Quaternion rotation) => throw null!;

    public void SetParent(Transform? parent, bool keepWorldPose = true) => throw null!;

    public void LookAt(Vector3 point) => throw null!;

    public void Turn(Vector3 degrees) => throw null!;

    public Vector3 ToWorldPoint(Vector3 local) => throw null!;

    public Vector3 ToLocalPoint(Vector3 world) => throw null!;

    public Quaternion LocalRotation { get; set; }
    public Vector3 LocalEulerAngles { get; set; }
    public Vector3 Up { get; }
    public Vector3 Forward { get; }

    /// <summary>Grows whenever the pose in the world may have changed, through this transform or one above it.</summary>
    internal int Version { get; }
}
