using Korvat.Core;
using Stage;
using Talvo.MoodSetting;
using Talvo.Rendering;

namespace Talvo.DevTools.Views;

/// <summary>
/// Applies the first mood of the mood setter on the same object, for scenes without a run. Space switches to the next mood.
/// </summary>
public sealed class MoodView : Script
{
    private EnvironmentMoodSetter _setter = null!;

    protected override void OnStart()
    {
        ServiceLocator.GetOrBind<FrameScheduler>();
        ServiceLocator.GetOrBind<ShaderCurve>();
        _setter = SceneObject.Get<EnvironmentMoodSetter>()!;
        _setter.Init(Camera.Main!);
        _setter.ApplyPreset(0);
    }

    protected override void OnFrame()
    {
        if (Keyboard.WentDown(KeyCode.Space))
            _setter.ApplyPreset((_setter.CurrentMoodIndex + 1) % _setter.PresetCount);
    }
}
