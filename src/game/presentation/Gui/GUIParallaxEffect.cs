using Stage;

namespace Talvo.Rendering;

/// <summary>The parallax settings of a layer of a view. It only holds them; nothing moves.</summary>
public class GUIParallaxEffect : Script
{
    public const float MAX_ANLGE = 45;
    public const float TEXTURE_OFFSET_MUL = 0.001f;
    public const float POSITION_OFFSET_MUL = 0.005f;
    public const float ROTATION_OFFSET_MUL = 0.0005f;

    /// <summary>Indexed by <see cref="parallaxLayer"/>.</summary>
    public static readonly IReadOnlyList<float> effectStrengthPerLayer = [-0.2f, -0.1f, 0, 1, 0.8f, 0.6f, 0.4f, 0.2f];

    public int parallaxLayer;
    public bool textureOffsetEffect;
    public bool positionOffsetEffect;
    public bool rotationOffsetEffect;
    public float offsetScaleModifier;
}
