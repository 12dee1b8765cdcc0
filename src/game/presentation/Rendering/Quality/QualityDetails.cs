namespace Talvo.Rendering;

/// <summary>The settings of a quality level.</summary>
public sealed record QualityDetails(int shaderLOD, bool allowLaneObjectEnvShading, float farClipPlaneScale, bool isPostEffectAllowed);
