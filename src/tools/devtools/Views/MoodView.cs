using Korvat.Core;
using Stage;
using Talvo.MoodSetting;
using Talvo.Rendering;

namespace Talvo.DevTools.Views;

/// <summary>Beside a mood setter: shows a scene in one of its moods, where no run does.</summary>
public sealed class MoodView : Script
{
    public int Mood;

    protected override void OnStart()
    {
        Need<FrameScheduler>();
        Need<ShaderCurve>();
        var setter = SceneObject.Get<EnvironmentMoodSetter>()!;
        setter.Init(Camera.Main!);
        setter.ApplyPreset(Mood);
    }

    private static void Need<T>()
        where T : class
    {
        if (!ServiceLocator.HasContract<T>())
            ServiceLocator.Bind<T>(BindType.Lazy);
    }
}
