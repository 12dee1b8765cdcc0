/*
 * Turns authored values into a flight control. GetFlyControl combines CreateSetup and
 * CreateAmplitudeCalculator, and GetControl does the same with a default speed. Every control gets
 * its own calculator, because the calculator holds the progress of its sway.
 */
using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>Serialized flight settings of one agent. Creates a new control on each call.</summary>
[Authored]
public class TalvoStandardFlyControlProvider : FlyControlProvider, ControlProvider
{
    /// <summary>
    /// Used only by GetControl, whose caller gives no speed.
    /// </summary>
    private const float DefaultCharacterSpeed = 12;

    [Authored]
    internal FlyAmplitudeType _type;

    [Authored]
    internal float _blendStrengthX;

    [Authored]
    internal float _dampingX;

    [Authored]
    internal float _blendStrengthY;

    [Authored]
    internal float _dampingY;

    [Authored]
    internal float _blendToTargetSpeedX;

    [Authored]
    internal float _blendToTargetSpeedY;

    /// <summary>
    /// Scales whichever character speed is passed in; zero stops forward flight.
    /// </summary>
    [Authored]
    internal float _speedMultiplier;

    [Authored]
    internal Vector3 _offset;

    /// <summary>
    /// Full width of the sway, so 4 allows targets up to 2 on either side of the centre.
    /// </summary>
    [Authored]
    internal float _horizontalAmplitudeLimit;

    [Authored]
    internal float _verticalAmplitudeLimit;

    /// <summary>
    /// Its unit depends on _type: degrees per second for Curvy, metres per second for Line.
    /// </summary>
    [Authored]
    internal float _speedAmplitudeLimit;

    /// <summary>
    /// With a width of 4 and a ratio of 0.5, targets lie between 1 and 2 from the centre; a ratio
    /// of 1 puts them all at the edge.
    /// </summary>
    [Authored]
    internal float _amplitudeHorizontalLimitOuterRatio;

    [Authored]
    internal float _amplitudeVerticalLimitOuterRatio;

    public FlyControl GetFlyControl(float CharacterSpeed) =>
        new TalvoFlyControl(CharacterSpeed, CreateSetup(), CreateAmplitudeCalculator());

    public IControl GetControl() => GetFlyControl(DefaultCharacterSpeed);

    public FlyControlSetup CreateSetup() =>
        new()
        {
            BlendStrengthX = _blendStrengthX,
            DampingX = _dampingX,
            BlendStrengthY = _blendStrengthY,
            DampingY = _dampingY,
            BlendToTargetSpeedX = _blendToTargetSpeedX,
            BlendToTargetSpeedY = _blendToTargetSpeedY,
            SpeedMultiplier = _speedMultiplier,
            Offset = _offset,
        };

    public FlyAmplitudeCalculator CreateAmplitudeCalculator()
    {
        // An unknown type fails here, before a control exists.
        FlyAmplitudeCalculator calculator = _type switch
        {
            FlyAmplitudeType.Curvy => new CurvyFlyAmpCalculator(),
            FlyAmplitudeType.Line => new LineFlyAmpCalculator(),
            _ => throw new InvalidOperationException($"Unknown fly amplitude type {_type}."),
        };
        // The limits and speed must be set before the control's Activate resets the calculator,
        // since that reset picks the first target from them.
        calculator.HLimit = _horizontalAmplitudeLimit;
        calculator.VLimit = _verticalAmplitudeLimit;
        calculator.Speed = _speedAmplitudeLimit;
        calculator.HLimitOuterRatio = _amplitudeHorizontalLimitOuterRatio;
        calculator.VLimitOuterRatio = _amplitudeVerticalLimitOuterRatio;
        return calculator;
    }
}
