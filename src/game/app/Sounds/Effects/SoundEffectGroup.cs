using Stage;

namespace Talvo.Sounds;

/// <summary>Coordinates sound players that live on different objects.</summary>
public abstract class SoundEffectGroup : Script
{
    [Authored]
    internal string _groupName = "";

    public string GroupName => _groupName;

    /// <summary>True if the group chooses the clips of its players.</summary>
    public abstract bool GroupDrivenPlay();

    public abstract void RegisterEffect(SoundPlayer player);

    public virtual void UnRegisterEffect(SoundPlayer player) { }
}
