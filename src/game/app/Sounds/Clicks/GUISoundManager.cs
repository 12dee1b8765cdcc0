using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>Lets buttons click. When more are pressed than it has voices, the last ones are silent.</summary>
public class GUISoundManager : Script, IService
{
    [Authored]
    internal AudioSource _audioSource = null!;

    /// <summary>Of several for one group the last one counts.</summary>
    [Authored]
    internal List<ClipGroupPair> _groups = [];

    [Authored]
    internal AudioClip? _defaultClip;

    /// <summary>Whether buttons without a sound of their own have the usual one.</summary>
    [Authored]
    internal bool _onClickPlayDefault;

    /// <summary>At least one.</summary>
    [Authored]
    internal int maxAudiosources;
    private AudioSource[] _audioSources = [];

    public void Initialize() { }

    /// <param name="go">The button.</param>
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

    protected override void OnWake() =>
        _audioSources = [
            _audioSource,
            .. Enumerable.Range(1, Math.Max(0, maxAudiosources - 1)).Select(_ => Objects.Copy(_audioSource, Transform)),
        ];
}
