using Stage;

namespace Talvo.Sounds;

/// <summary>A melody that does not repeat: it climbs from any of the first three clips, then wanders up and down through the others.</summary>
public class VariedSequenceEffectGroup : TimedSequenceEffectGroup
{
    private const int FirstClips = 3;
    private const float SkipChance = 0.4f;

    /// <summary>The chance that the melody changes direction at a clip of the upper half. It always does at the ends.</summary>
    private const float TurnChance = 0.35f;

    private int _direction;

    protected override int First()
    {
        _direction = 1;
        return CosmeticRandom.Generator.Next(FirstClips);
    }

    protected override int Next(int last, int length)
    {
        var step = CosmeticRandom.Generator.NextSingle() < SkipChance ? 2 : 1;
        if (last > length / 2 && CosmeticRandom.Generator.NextSingle() < TurnChance)
            _direction = -_direction;
        if (last - step < FirstClips)
            _direction = 1;
        if (last + step >= length)
            _direction = -1;
        return last + step * _direction;
    }
}
