using Stage;

namespace Talvo.Sounds;

/// <summary>A sequence that rarely sounds the same twice: it starts with any of the first three clips and skips some of the others.</summary>
public class VariedSequenceEffectGroup : TimedSequenceEffectGroup
{
    private const float SkipChance = 0.4f;

    protected override int First() => CosmeticRandom.Generator.Next(3);

    protected override int Next(int last, int length) =>
        base.Next(CosmeticRandom.Generator.NextSingle() < SkipChance ? last + 1 : last, length);
}
