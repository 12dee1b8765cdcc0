using Talvo.Player;

namespace Talvo.DevTools;

internal static class SkillUnlocker
{
    /// <summary>Sets an agent's gadget, vehicle and talent to their first level, in the client only.</summary>
    public static void UnlockSkills(this MyUserData me, CharacterSkin agent)
    {
        foreach (var skill in agent.Abilities)
            (me.Inventory.GetItem(skill.AbilityReference!.ID) as UpgradeableItem)?.SetUpgradeLevel(0);
    }
}
