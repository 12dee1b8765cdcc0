using System.Numerics;

namespace Stage;

/// <summary>What one camera draws into, and how it looks at the world.</summary>
/// <param name="Target">Null: the screen.</param>
/// <param name="Projection">Left-handed, with depths from -1 to 1.</param>
public readonly record struct DrawPass(RenderTexture? Target, CameraClear Clear, Color ClearColor, Matrix4x4 View, Matrix4x4 Projection);
