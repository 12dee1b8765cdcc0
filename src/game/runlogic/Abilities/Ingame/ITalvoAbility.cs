namespace Talvo.Abilities.Ingame;

public interface ITalvoAbility
{
    /// <summary>It cannot be set off; what has begun goes on.</summary>
    bool Disabled { get; set; }
}
