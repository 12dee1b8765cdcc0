#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class Camera : Component
{
    public static Camera? Main { get; }
    public int Order { get; set; }
    public CameraClear Clear { get; set; }
    public Color ClearColor { get; set; }
    public int LayerMask { get; set; }
    public float Near { get; set; }
    public float FieldOfView { get; set; }
    public bool IsOrthographic { get; set; }
    public float OrthographicSize { get; set; }
    public RenderTexture? Target { get; set; }
    public Matrix4x4 WorldToCamera { get; }
    public Matrix4x4? CullingMatrix { get; set; }

    public void Render() => throw null!;

    public Vector3 ScreenToWorld(Vector3 pixel) => throw null!;

    public Vector3 WorldToScreen(Vector3 point) => throw null!;

    public Vector2 ScreenToViewport(Vector2 pixel) => throw null!;

    public float Far { get; set; }
}
