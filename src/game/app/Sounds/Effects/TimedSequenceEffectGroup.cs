using Stage;

namespace Talvo.Sounds;

/// <summary>Plays successive clips, up to the last one, for sounds that are triggered in quick succession.</summary>
public class TimedSequenceEffectGroup : SoundEffectGroup
{
    /// <summary>The sequence restarts after this many scaled seconds without a sound.</summary>
    [Authored]
    internal float _maxElapsedTime;
    private int _lastIndex = -1;
    private float _elapsedTime;

    public override bool GroupDrivenPlay() => true;

    public override void RegisterEffect(SoundPlayer player)
    {
        _lastIndex = _elapsedTime < _maxElapsedTime ? Math.Min(_lastIndex + 1, player.Length - 1) : 0;
        _elapsedTime = 0;
        player.PlayClip(_lastIndex);
    }

    protected override void OnFrame() => _elapsedTime += Clock.Delta;
}
