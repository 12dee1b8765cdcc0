namespace Talvo.Rendering;

/// <summary>What a quality level allows.</summary>
public sealed record QualityDetails(int shaderLOD, bool allowLaneObjectEnvShading, float farClipPlaneScale, bool isPostEffectAllowed);
