using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The row of an item that can be used in a run. No screen shows one.</summary>
public class IngameEquipFields : DataRow
{
    public DataField Item = null!;
    public DataField Icon = null!;
    public EventField OnEquip = null!;
    public DataField Progress = null!;
    public DataField Amount = null!;
    public DataField VFX = null!;
}
