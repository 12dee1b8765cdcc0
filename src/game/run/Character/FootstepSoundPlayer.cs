using Stage;

namespace Talvo.Character;

/// <summary>
/// Plays footstep and landing sounds for the actor on the same object. An actor created while the time scale is zero belongs to a cinematic
/// and plays footsteps continuously.
/// </summary>
public class FootstepSoundPlayer : Script
{
    /// <summary>Unscaled seconds before the first step.</summary>
    private const float FirstStepDelay = 1;

    public AudioClip? landingSound;
    public List<AudioClip> audioClips = [];

    /// <summary>Seconds between steps.</summary>
    public float footStepTime = 0.116f;
    public AudioSource? audioSource;

    private Actor? characterActor;
    private bool isInCinematics;
    private bool playLandingAudio;
    private float _untilNextStep = FirstStepDelay;

    protected override void OnAwake() => isInCinematics = Clock.TimeScale == 0;

    protected override void OnFrame()
    {
        characterActor ??= SceneObject.Get<Actor>();
        if (characterActor == null || !audioSource.Exists() || audioClips.Count == 0)
            return;
        _untilNextStep -= Clock.UnscaledDelta;
        if (!isInCinematics && (!characterActor.IsRunning || characterActor.IsFlying || Clock.TimeScale == 0))
        {
            audioSource.Stop();
            playLandingAudio |= characterActor.IsJumping;
        }
        else if (_untilNextStep <= 0)
            Step(audioSource);
    }

    private void Step(AudioSource source)
    {
        _untilNextStep = isInCinematics ? footStepTime : footStepTime * characterActor!.CurrentSpeed;
        if (playLandingAudio && landingSound.Exists())
        {
            playLandingAudio = false;
            source.Pitch = 1;
            source.PlayOnce(landingSound);
            return;
        }
        source.Pitch = SharedRandom.Range(1.9f, 2.7f);
        source.PlayOnce(audioClips[SharedRandom.Range(0, audioClips.Count)]);
    }
}
