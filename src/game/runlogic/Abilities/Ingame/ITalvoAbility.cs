namespace Talvo.Abilities.Ingame;

public interface ITalvoAbility
{
    /// <summary>Prevents activation; an ability that is already active continues.</summary>
    bool Disabled { get; set; }
}
