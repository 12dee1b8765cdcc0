using System.Numerics;
using Korvat.GUIEngine;
using Stage;
using Talvo.Bosses;
using Talvo.Definitions;
using Talvo.GameLogic;

namespace Talvo.GUI;

/// <content>The pigeons' timers and callouts, and the boss's health.</content>
public abstract partial class IngameControllerBase<T>
{
    private readonly Dictionary<PigeonType, PigeonProgress?> _progresses = [];
    private bool _playingCallout;

    /// <summary>The animator of <see cref="PlayCallout"/>.</summary>
    protected abstract Animator CalloutAnimator { get; }

    public abstract Task ActivateBossPigeon(BossType bossType);

    public void ShowPigeonProgress(SupportPigeon pigeon) => GetPigeonProgress(pigeon)?.SceneObject.IsActive = true;

    public void UpdatePigeonProgress(SupportPigeon pigeon, uint secondsLeft) => GetPigeonProgress(pigeon)?.ProgressInSecs = secondsLeft;

    public void HidePigeonProgress(SupportPigeon pigeon) => GetPigeonProgress(pigeon)?.SceneObject.IsActive = false;

    public async Task ShowCallout(Callout? callout)
    {
        if (_playingCallout || !callout.Exists())
            return;
        _playingCallout = true;
        try
        {
            if (callout.Transform.Parent != _gui.goAnim!.Transform)
            {
                callout.Transform.SetParent(_gui.goAnim.Transform, keepWorldPose: false);
                ((RectTransform)callout.Transform).SizeDelta = Vector2.Zero;
            }
            callout.SceneObject.IsActive = true;
            await callout.Play();
        }
        finally
        {
            _playingCallout = false;
        }
    }

    /// <summary>Plays the state that is named after the clip, in real time, and shows the holder meanwhile.</summary>
    public async Task PlayCallout(AnimationClip clip, DataField holder)
    {
        holder.SetVisible(true);
        CalloutAnimator.IgnoresTimeScale = true;
        await CalloutAnimator.PlayToEnd(Animator.Hash(clip.Name));
        holder.SetVisible(false);
    }

    protected virtual void OnBossSpawned(BossType bossType)
    {
        Row.GadgetComponent.SetVisible(false);
        Row.BossHP.SetVisible(true);
    }

    protected virtual void OnBossDespawned(BossType bossType)
    {
        Row.GadgetComponent.SetVisible(true);
        Row.BossHP.SetVisible(false);
    }

    private void InitBoss()
    {
        SetVisible(false, Row.PigeonProgressComponent, Row.BossHP);
        Listen(_bossEvents.BossFightStarted, OnBossSpawned);
        Listen(_bossEvents.BossDefeated, OnBossDespawned);
        Listen(_bossEvents.BossFightLost, OnBossDespawned);
        Listen(_bossEvents.BossHealtUpdatePercent, OnCharacterBossProgressChanged);
    }

    /// <summary>Updates the boss's health only on a change: this runs every frame, and setting the field allocates.</summary>
    private void OnCharacterBossProgressChanged(float health)
    {
        if (Row.BossHPProgress.Get() is not [float shown] || shown != health)
            Row.BossHPProgress.SetSingleValue(health);
    }

    /// <summary>Creates the timer of a pigeon type on first use. Returns null if the pigeon has none.</summary>
    private PigeonProgress? GetPigeonProgress(SupportPigeon pigeon)
    {
        if (!_progresses.TryGetValue(pigeon.Type, out var progress) && pigeon.ProgressPrefab is { } template)
            _progresses[pigeon.Type] = progress = Objects.Instantiate(template, _gui.goAnim!.Transform).Get<PigeonProgress>();
        return progress;
    }
}
