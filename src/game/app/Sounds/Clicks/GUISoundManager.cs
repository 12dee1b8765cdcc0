using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>Plays button click sounds. A click is dropped when all audio sources are busy.</summary>
public class GUISoundManager : Script, IService
{
    [Authored]
    internal AudioSource _audioSource = null!;

    /// <summary>If a group is listed more than once, the last entry wins.</summary>
    [Authored]
    internal List<ClipGroupPair> _groups = [];

    [Authored]
    internal AudioClip? _defaultClip;

    /// <summary>Plays the default clip for buttons without a sound of their own.</summary>
    [Authored]
    internal bool _onClickPlayDefault;

    /// <summary>At least one source is always used.</summary>
    [Authored]
    internal int maxAudiosources;
    private AudioSource[] _audioSources = [];

    public void Initialize() { }

    /// <param name="go">The clicked button.</param>
    public void OnGuiObjectClicked(SceneObject go)
    {
        var group = go.Get<OnClickSound>()?.Group ?? GUISoundGroup.DEFAULT;
        var clip = group == GUISoundGroup.DEFAULT ? null : _groups.FindLast(pair => pair.Group == group)?.AudioClip;
        if (clip == null && _onClickPlayDefault)
            clip = _defaultClip;
        if (clip != null)
            PlayClip(clip);
    }

    public void PlayClip(AudioClip clip)
    {
        if (Array.Find(_audioSources, source => !source.IsPlaying) is not { } voice)
            return;
        voice.Clip = clip;
        voice.Play();
    }

    protected override void OnAwake() =>
        _audioSources = [
            _audioSource,
            .. Enumerable.Range(1, Math.Max(0, maxAudiosources - 1)).Select(_ => Objects.Instantiate(_audioSource, Transform)),
        ];
}
