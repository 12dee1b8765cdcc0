using Stage;
using Talvo.Sounds;

namespace Talvo.Props;

/// <summary>The base of effects on the sounds of its object.</summary>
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
