using Stage;

namespace Talvo.MoodSetting;

/// <summary>A trigger volume that changes or restores the mood when a <see cref="MoodSetterActor"/> enters it.</summary>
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

    /// <summary>Restores the mood if the road is removed before the runner reaches this trigger.</summary>
    protected override void OnDisabled()
    {
        if (restoreMood && EnvironmentMoodSetter.Instance.Exists() && EnvironmentMoodSetter.Instance.IsInBlendedPreset)
            EnvironmentMoodSetter.Instance.RestoreToOriginalPreset(blendDuration);
    }
}
