using Stage;
using Talvo.Sounds;

namespace Talvo.Props;

/// <summary>Base class of effects applied to the object's sound player.</summary>
public class SoundEffect : Script
{
    public bool isEnabled;

    protected SoundPlayer? soundPlayer;

    protected override void OnStart()
    {
        if (isEnabled)
            soundPlayer = SceneObject.Get<SoundPlayer>();
    }
}
