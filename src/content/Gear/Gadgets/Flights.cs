using Talvo.Character;

namespace Talvo.Content.Gear.Gadgets;

/// <summary>How agents fly. A swing may be no wider and higher than an arc of 4 m.</summary>
internal static class Flights
{
    /// <summary>Sails in wide arcs and takes its time to lean.</summary>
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
            _offset = new(0, 3.4f, 0),
            _horizontalAmplitudeLimit = 0.8f,
            _verticalAmplitudeLimit = 0.5f,
            _speedAmplitudeLimit = 14,
            _amplitudeHorizontalLimitOuterRatio = 0.5f,
        };

    /// <summary>Shoots ahead, higher and faster, and trembles a little.</summary>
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
            _offset = new(0, 3.8f, 0),
            _horizontalAmplitudeLimit = 0.3f,
            _verticalAmplitudeLimit = 0.3f,
            _speedAmplitudeLimit = 0.5f,
            _amplitudeHorizontalLimitOuterRatio = 0.3f,
        };
}
