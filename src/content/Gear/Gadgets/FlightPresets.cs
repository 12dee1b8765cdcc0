using Talvo.Character;

namespace Talvo.Content.Gear.Gadgets;

/// <summary>Flight settings of the flying gadgets. The sway must stay within an arc of 4 m in width and height.</summary>
internal static class FlightPresets
{
    /// <summary>Height of the coins in the air. The bodies of both kinds of flyers pass through them.</summary>
    public const float CoinHeight = (GlideHeight + RocketHeight) / 2;

    // Low enough for the camera to see the coins ahead over the runner, and above all obstacles.
    private const float GlideHeight = 2.9f;
    private const float RocketHeight = 3.2f;

    /// <summary>Wide arcs and slow banking.</summary>
    public static TalvoStandardFlyControlProvider Glide =>
        new()
        {
            _type = FlyAmplitudeType.Curvy,
            _blendStrengthX = 9,
            _dampingX = 1.6f,
            _blendStrengthY = 2,
            _dampingY = 2.5f,
            _blendToTargetSpeedX = 6,
            _blendToTargetSpeedY = 6,
            _speedMultiplier = 1.35f,
            _offset = new(0, GlideHeight, 0),
            _horizontalAmplitudeLimit = 0.8f,
            _verticalAmplitudeLimit = 0.5f,
            _speedAmplitudeLimit = 14,
            _amplitudeHorizontalLimitOuterRatio = 0.5f,
        };

    /// <summary>Higher and faster than the glide, with a slight jitter.</summary>
    public static TalvoStandardFlyControlProvider Rockets =>
        new()
        {
            _type = FlyAmplitudeType.Line,
            _blendStrengthX = 12,
            _dampingX = 2.4f,
            _blendStrengthY = 3,
            _dampingY = 4,
            _blendToTargetSpeedX = 9,
            _blendToTargetSpeedY = 9,
            _speedMultiplier = 1.6f,
            _offset = new(0, RocketHeight, 0),
            _horizontalAmplitudeLimit = 0.3f,
            _verticalAmplitudeLimit = 0.3f,
            _speedAmplitudeLimit = 0.5f,
            _amplitudeHorizontalLimitOuterRatio = 0.3f,
        };
}
