using System.Numerics;
using Stage;

namespace Talvo.Character;

/// <summary>How one agent flies, as it is authored. Every flight has a control of its own.</summary>
[Authored]
public class TalvoStandardFlyControlProvider : FlyControlProvider, ControlProvider
{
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

    [Authored]
    internal float _speedMultiplier;

    [Authored]
    internal Vector3 _offset;

    [Authored]
    internal float _horizontalAmplitudeLimit;

    [Authored]
    internal float _verticalAmplitudeLimit;

    [Authored]
    internal float _speedAmplitudeLimit;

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
        FlyAmplitudeCalculator calculator = _type switch
        {
            FlyAmplitudeType.Curvy => new CurvyFlyAmpCalculator(),
            FlyAmplitudeType.Line => new LineFlyAmpCalculator(),
            _ => throw new InvalidOperationException($"There is no way to fly that is called {_type}."),
        };
        calculator.HLimit = _horizontalAmplitudeLimit;
        calculator.VLimit = _verticalAmplitudeLimit;
        calculator.Speed = _speedAmplitudeLimit;
        calculator.HLimitOuterRatio = _amplitudeHorizontalLimitOuterRatio;
        calculator.VLimitOuterRatio = _amplitudeVerticalLimitOuterRatio;
        return calculator;
    }
}
