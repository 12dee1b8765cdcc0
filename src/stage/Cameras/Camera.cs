using System.Numerics;

namespace Stage;

/// <summary>Renders the scene along its object's forward axis, to the screen or to a texture.</summary>
public sealed class Camera : Component
{
    /// <summary>The first perspective camera that renders to the screen, or else the first camera.</summary>
    public static Camera? Main => RenderWorld.FindMainCamera();

    /// <summary>Cameras with a lower order render first.</summary>
    public int Order { get; set; }
    public CameraClear Clear { get; set; }
    public Color ClearColor { get; set; } = new(0, 0, 0);
    public int LayerMask { get; set; } = ~0;
    public float Near { get; set; } = 0.1f;
    public float Far { get; set; } = 1000;

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of the orthographic view, in world units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Null renders to the screen.</summary>
    public RenderTexture? Target { get; set; }

    public Matrix4x4 WorldToCamera =>
        Matrix4x4.CreateTranslation(-Transform.Position) * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));

    /// <summary>View-projection matrix used for frustum culling. Null uses the camera's own.</summary>
    public Matrix4x4? CullingMatrix { get; set; }

    /// <summary>Left-handed, with depths from -1 to 1.</summary>
    internal Matrix4x4 Projection
    {
        get
        {
            var half = HalfSizeAt(1);
            var depth = Far - Near;
            return IsOrthographic
                ? new(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(Far + Near) / depth, 1)
                : new(1 / half.X, 0, 0, 0, 0, 1 / half.Y, 0, 0, 0, 0, (Far + Near) / depth, 1, 0, 0, -2 * Far * Near / depth, 0);
        }
    }

    private Vector2 Pixels => Target is { } target ? new(target.Width, target.Height) : new(Screen.Width, Screen.Height);

    /// <summary>Renders immediately, without raising the render callbacks.</summary>
    public void Render() => RenderWorld.Draw(this);

    /// <param name="pixel">Pixels from the bottom left; z is the distance from the camera.</param>
    public Vector3 ScreenToWorld(Vector3 pixel)
    {
        var point = (ScreenToViewport(new(pixel.X, pixel.Y)) * 2 - Vector2.One) * HalfSizeAt(pixel.Z);
        return Transform.Position + Vector3.Transform(new(point, pixel.Z), Transform.Rotation);
    }

    /// <summary>Pixels from the bottom left; z is the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var viewPoint = Vector3.Transform(point, WorldToCamera);
        var viewportPoint = (new Vector2(viewPoint.X, viewPoint.Y) / HalfSizeAt(viewPoint.Z) + Vector2.One) / 2;
        return new(viewportPoint * Pixels, viewPoint.Z);
    }

    /// <summary>Converts pixels to viewport coordinates: 0 at the bottom left, 1 at the top right.</summary>
    public Vector2 ScreenToViewport(Vector2 pixel) => pixel / Pixels;

    internal override void OnActivated() => RenderWorld.Add(this);

    internal override void OnDeactivated() => RenderWorld.Remove(this);

    /// <summary>Half the size of the view at the given distance.</summary>
    private Vector2 HalfSizeAt(float distance)
    {
        var height = IsOrthographic ? OrthographicSize : distance * MathF.Tan(FieldOfView * MathF.PI / 360);
        return new(height * Pixels.X / Pixels.Y, height);
    }
}
