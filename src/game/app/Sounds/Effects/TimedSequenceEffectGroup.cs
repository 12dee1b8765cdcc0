using Stage;

namespace Talvo.Sounds;

/// <summary>Plays successive clips, up to the last one, for sounds that are triggered in quick succession.</summary>
public class TimedSequenceEffectGroup : SoundEffectGroup
{
    /// <summary>The sequence restarts after this many scaled seconds without a sound.</summary>
    [Authored]
    internal float _maxElapsedTime;

    /// <summary>A sound that follows another one after fewer scaled seconds is skipped.</summary>
    [Authored]
    internal float _minElapsedTime;
    private int _lastIndex = -1;
    private float _elapsedTime;

    public override bool GroupDrivenPlay() => true;

    public override void RegisterEffect(SoundPlayer player)
    {
        if (_elapsedTime < _minElapsedTime)
            return;
        _lastIndex = _elapsedTime < _maxElapsedTime ? Next(_lastIndex, player.Length) : First();
        _elapsedTime = 0;
        player.PlayClip(_lastIndex);
    }

    protected virtual int First() => 0;

    protected virtual int Next(int last, int length) => Math.Min(last + 1, length - 1);

    protected override void OnFrame() => _elapsedTime += Clock.Delta;
}
