using Stage;

namespace Talvo.Sounds;

/// <summary>Sounds that have to do with each other, though their players stand in different places.</summary>
public abstract class SoundEffectGroup : Script
{
    [Authored]
    internal string _groupName = "";

    public string GroupName => _groupName;

    /// <summary>Whether the group decides what its players play.</summary>
    public abstract bool GroupDrivenPlay();

    public abstract void RegisterEffect(SoundPlayer player);

    public virtual void UnRegisterEffect(SoundPlayer player) { }
}
