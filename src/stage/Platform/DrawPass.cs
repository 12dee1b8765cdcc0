using System.Numerics;

namespace Stage;

/// <summary>Render target, clear settings and matrices of one camera.</summary>
/// <param name="Target">Null for the screen.</param>
/// <param name="Projection">Left-handed, with depths from -1 to 1.</param>
public readonly record struct DrawPass(RenderTexture? Target, CameraClear Clear, Color ClearColor, Matrix4x4 View, Matrix4x4 Projection);
