/*
 * Holds the bound values of a skill tile. SkillDisplayController shows either Active or Locked,
 * never both, and writes Level for abilities that the inventory holds as upgradeable items.
 */
using Korvat.GUIEngine;
using Talvo.Balance.Data;

namespace Talvo.GUI;

public class SkillDisplayField : DisplayField
{
    public UpgradeableBalanceData? Data;
    public DataField HasSkill = null!;
    public DataField Active = null!;
    public DataField Locked = null!;
    public DataField LockedTitle = null!;
    public DataField VehicleCategoryIcon = null!;
    public DataField Upgradable = null!;
    public DataField LevelComponent = null!;
    public DataField Level = null!;

    /// <summary>The spent part of the charge: 0 is ready, 1 is empty.</summary>
    public DataField Progress = null!;
}
