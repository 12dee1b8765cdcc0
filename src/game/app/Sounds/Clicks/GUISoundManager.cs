using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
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
    private GUIManager? _guiManager;

    public void Initialize()
    {
        _guiManager = ServiceLocator.Get<GUIManager>();
        _guiManager.OnComponentTapped.AddListener(OnGuiObjectClicked);
        _guiManager.OnBackKeyPressed.AddListener(OnBackKeyPressed);
    }

    /// <param name="go">The tapped object; only buttons make a sound.</param>
    public void OnGuiObjectClicked(SceneObject go)
    {
        var sound = go.Get<OnClickSound>();
        if (go.Get<GUIButton>() is not { } button || (!button.IsInputEnabled && sound is { playIfButtonDisabled: false }))
            return;
        PlayClick(sound?.Group ?? GUISoundGroup.DEFAULT);
    }

    public void PlayClip(AudioClip clip)
    {
        if (Array.Find(_audioSources, source => !source.IsPlaying) is not { } voice)
            return;
        voice.Clip = clip;
        voice.Play();
    }

    public void muting(bool mute)
    {
        foreach (var source in _audioSources)
            source.IsMuted = mute;
    }

    private void OnBackKeyPressed() => PlayClick(GUISoundGroup.BACK);

    private void PlayClick(GUISoundGroup group)
    {
        var clip = group == GUISoundGroup.DEFAULT ? null : _groups.FindLast(pair => pair.Group == group)?.AudioClip;
        if (clip == null && _onClickPlayDefault)
            clip = _defaultClip;
        if (clip != null)
            PlayClip(clip);
    }

    protected override void OnDestroyed()
    {
        _guiManager?.OnComponentTapped.RemoveListener(OnGuiObjectClicked);
        _guiManager?.OnBackKeyPressed.RemoveListener(OnBackKeyPressed);
    }

    protected override void OnAwake() =>
        _audioSources = [
            _audioSource,
            .. Enumerable.Range(1, Math.Max(0, maxAudiosources - 1)).Select(_ => Objects.Instantiate(_audioSource, Transform)),
        ];
}
