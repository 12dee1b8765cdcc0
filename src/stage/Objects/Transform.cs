using System.Numerics;

namespace Stage;

/// <summary>
/// Position, rotation, scale and parent of an object. The world pose is computed lazily and cached until this transform or an ancestor
/// changes.
/// </summary>
public partial class Transform : Component
{
    /// <summary>The cached world pose is stale. If set, it is also set on all descendants.</summary>
    private bool _isDirty = true;
    private int _version;
    private Matrix4x4 _toWorld;
    private Quaternion _rotation;

    /// <summary>-1 for each axis that is mirrored by this transform or an ancestor.</summary>
    private Vector3 _signs;

    public virtual Vector3 LocalPosition
    {
        get;
        set
        {
            if (IsDestroyed || field == value)
                return;
            field = value;
            MarkDirty();
        }
    }
    public Quaternion LocalRotation
    {
        get;
        set
        {
            if (IsDestroyed || field == value)
                return;
            field = value;
            MarkDirty();
        }
    } = Quaternion.Identity;
    public Vector3 LocalScale
    {
        get;
        set
        {
            if (IsDestroyed || field == value)
                return;
            field = value;
            MarkDirty();
        }
    } = Vector3.One;

    /// <summary>Degrees, applied z, then x, then y; read in [0, 360).</summary>
    public Vector3 LocalEulerAngles
    {
        get => ToFullTurn(Geometry.ToEuler(LocalRotation));
        set => LocalRotation = Geometry.FromEuler(value);
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set
        {
            if (IsDestroyed)
                return;
            UpdateWorldPose();
            LocalPosition = Parent?.ToLocalPoint(value) ?? value;
            // Only the translation changed, so the cached matrix is patched with the exact value.
            _toWorld.Translation = value;
            _isDirty = false;
        }
    }
    public Quaternion Rotation
    {
        get
        {
            UpdateWorldPose();
            return _rotation;
        }
        set
        {
            if (IsDestroyed)
                return;
            LocalRotation = Parent == null ? value : Mirror(Quaternion.Conjugate(Parent.Rotation) * value, Parent._signs);
            UpdateWorldPose();
            _rotation = value;
        }
    }

    /// <summary>Degrees, applied z, then x, then y; read in [0, 360).</summary>
    public Vector3 EulerAngles
    {
        get => ToFullTurn(Geometry.ToEuler(Rotation));
        set => Rotation = Geometry.FromEuler(value);
    }

    /// <summary>The world scale along the transform's own axes.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var matrix = LocalToWorld;
            return new(
                Vector3.Dot(new(matrix.M11, matrix.M12, matrix.M13), Right),
                Vector3.Dot(new(matrix.M21, matrix.M22, matrix.M23), Up),
                Vector3.Dot(new(matrix.M31, matrix.M32, matrix.M33), Forward)
            );
        }
    }
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Matrix4x4 LocalToWorld
    {
        get
        {
            UpdateWorldPose();
            return _toWorld;
        }
    }

    /// <summary>Incremented whenever the world pose may have changed.</summary>
    internal int Version
    {
        get
        {
            UpdateWorldPose();
            return _version;
        }
    }

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Rotation = rotation;
        Position = position;
    }

    /// <summary>Points +z at a position, using the world's up axis.</summary>
    public void LookAt(Vector3 point)
    {
        if (!Geometry.AreSame(point, Position))
            Rotation = Geometry.LookRotation(point - Position);
    }

    /// <summary>Rotates about the local axes.</summary>
    public void Rotate(Vector3 degrees) => LocalRotation = Quaternion.Normalize(LocalRotation * Geometry.FromEuler(degrees));

    public Vector3 ToWorldPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>An axis with zero scale maps to 0.</summary>
    public Vector3 ToLocalPoint(Vector3 world)
    {
        var point = (Parent?.ToLocalPoint(world) ?? world) - LocalPosition;
        return Divide(Vector3.Transform(point, Quaternion.Conjugate(LocalRotation)), LocalScale, Vector3.Zero);
    }

    /// <summary>Invalidates the cached world pose of this transform and its descendants.</summary>
    private protected void MarkDirty()
    {
        if (_isDirty)
            return;
        _isDirty = true;
        _version++;
        foreach (var child in _children)
            child.MarkDirty();
    }

    private void UpdateWorldPose()
    {
        if (!_isDirty)
            return;
        var scale = LocalScale;
        var matrix = Matrix4x4.CreateFromQuaternion(LocalRotation);
        matrix.M11 *= scale.X;
        matrix.M12 *= scale.X;
        matrix.M13 *= scale.X;
        matrix.M21 *= scale.Y;
        matrix.M22 *= scale.Y;
        matrix.M23 *= scale.Y;
        matrix.M31 *= scale.Z;
        matrix.M32 *= scale.Z;
        matrix.M33 *= scale.Z;
        matrix.Translation = LocalPosition;
        _signs = Vector3.CopySign(Vector3.One, scale);
        if (Parent == null)
        {
            _toWorld = matrix;
            _rotation = LocalRotation;
        }
        else
        {
            Parent.UpdateWorldPose();
            _toWorld = matrix * Parent._toWorld;
            _rotation = Parent._rotation * Mirror(LocalRotation, Parent._signs);
            _signs *= Parent._signs;
        }
        _isDirty = false;
    }

    /// <summary>Converts a rotation into or out of a mirrored space.</summary>
    private static Quaternion Mirror(Quaternion rotation, Vector3 signs) =>
        signs == Vector3.One
            ? rotation
            : new(rotation.X * signs.Y * signs.Z, rotation.Y * signs.X * signs.Z, rotation.Z * signs.X * signs.Y, rotation.W);

    private static Vector3 Divide(Vector3 value, Vector3 scale, Vector3 whereZero) =>
        new(
            scale.X == 0 ? whereZero.X : value.X / scale.X,
            scale.Y == 0 ? whereZero.Y : value.Y / scale.Y,
            scale.Z == 0 ? whereZero.Z : value.Z / scale.Z
        );

    private static Vector3 ToFullTurn(Vector3 degrees) => new(ToFullTurn(degrees.X), ToFullTurn(degrees.Y), ToFullTurn(degrees.Z));

    /// <summary>A tiny negative angle would round to 360.</summary>
    private static float ToFullTurn(float degrees) => degrees >= 0 ? degrees : (degrees + 360) % 360;
}
