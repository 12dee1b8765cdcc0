using System.Numerics;
using Stage;

namespace Talvo.MoodSetting;

public partial class EnvironmentMoodSetter
{
    /// <summary>One visual preset of an environment. Ranges go from X to Y; distances are in metres from the camera.</summary>
    [Authored]
    public class EnvironmentMood
    {
        public string? Description;

        /// <summary>Strength of the baked shadows.</summary>
        public float Environment_ShadowmapMultiplier = 1.2f;
        public Color Environment_DefaultShadowmapColor = new(0, 0, 0, 0);

        /// <summary>Colour of blob shadows.</summary>
        public Color Fake_Shadow_Color = new(0, 0, 0, 0.2f);
        public Color Environment_FogColor = new(0, 0, 0, 0);
        public float Environment_FogNear = 100;
        public float Environment_FogFar = 500;
        public float Environment_FarClipDistance = 300;

        /// <summary>The sky material also defines the lighting.</summary>
        public Material? Environment_SkydomeMaterial;
        public Texture? Vehicle_ReflectionMap;

        public float CC_Brightness;
        public float CC_Contrast = 1;
        public float CC_Saturation = 1;

        /// <summary>In texture repeats per sixtieth of a second.</summary>
        public Vector2 Water_MainVelocity;
        public Vector2 Water_Layer1Velocity;
        public Vector2 Water_Layer2Velocity;
        public Color Water_MainColor = new(0, 0, 0, 0);
        public Color Water_Layer1Color = new(0, 0, 0, 0);
        public float Water_Layer1Intensity;
        public float Water_Layer2Intensity;

        /// <summary>In texture repeats per metre.</summary>
        public Vector2 Water_MainTexScale;
        public Vector2 Water_Layer1Scale;
        public Vector2 Water_Layer2Scale;

        public float Bloom_BlurSpread;
        public float Bloom_BlurScale;
        public int Bloom_BlurIterations;
        public Color Bloom_BlackLevel = new(0, 0, 0, 0);
        public float Bloom_GammaLevel;
        public float Bloom_Intensity;

        /// <summary>
        /// Ranges of the curved-world offset in each direction, measured <see cref="Curve_Power"/> metres beyond the curve's start.
        /// </summary>
        public Vector2 Curve_OffsetRangeLeft;
        public Vector2 Curve_OffsetRangeRight;
        public Vector2 Curve_OffsetRangeUp;
        public Vector2 Curve_OffsetRangeDown;
        public float Curve_Power = 100;
        public float Curve_Start;
    }
}
