using Stage;

namespace Talvo.Sounds;

/// <summary>Sounds that climb: players that come soon after each other play one clip after the next, up to the last.</summary>
public class TimedSequenceEffectGroup : SoundEffectGroup
{
    /// <summary>Game seconds after which the climb begins anew.</summary>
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
