/*
 * Declares the elements of the missions tab, whose list MainMenuController fills with one row per
 * episode.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class MainMenuFields : DataRow
{
    public EventField OnPuzzles = null!;
    public DataField TopbarInfo = null!;
    /// <summary>
    /// The two numbered energy displays are filled in the order of the energy currencies.
    /// </summary>
    public EventField OnLevelEnergy1 = null!;
    public DataField LevelEnergyIcon1 = null!;
    public DataField LevelEnergyValue1 = null!;
    public EventField OnLevelEnergy2 = null!;
    public DataField LevelEnergyIcon2 = null!;
    public DataField LevelEnergyValue2 = null!;
}

public class GUIMainMenu : GUITabScreen
{
    public DataModel<MainMenuFields> Fields = new();
    public DataModel<MainMenuGameMode> GameModeList = new();
    public GUIContainer Container = null!;
}
