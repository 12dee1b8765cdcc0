using Stage;

namespace Talvo.MoodSetting;

/// <summary>On a volume of the track: whoever carries a <see cref="MoodSetterActor"/> into it changes the mood or brings the old one back.</summary>
public class MoodSetterTrigger : Script
{
    public int newMoodIndex;
    public bool restoreMood;

    /// <summary>Seconds.</summary>
    public float blendDuration = 1;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!EnvironmentMoodSetter.Instance.Exists() || other.SceneObject.Get<MoodSetterActor>() is null)
            return;
        if (restoreMood)
            EnvironmentMoodSetter.Instance.RestoreToOriginalPreset(blendDuration);
        else
            EnvironmentMoodSetter.Instance.BlendToPreset(newMoodIndex, blendDuration);
    }

    /// <summary>The track went before the runner came here.</summary>
    protected override void OnDisabled()
    {
        if (restoreMood && EnvironmentMoodSetter.Instance.Exists() && EnvironmentMoodSetter.Instance.IsInBlendedPreset)
            EnvironmentMoodSetter.Instance.RestoreToOriginalPreset(blendDuration);
    }
}
