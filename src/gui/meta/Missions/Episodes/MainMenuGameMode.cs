using Korvat.GUIEngine;
using Talvo.GameMode;

namespace Talvo.GUI;

/// <summary>An episode in the list of the missions tab.</summary>
public class MainMenuGameMode : DataRow
{
    /// <summary>The episode's balance id.</summary>
    public uint ID;
    public GmBase? GameMode;

    public EventField LockComponent = null!;
    public DataField LockLvl = null!;
    public DataField LockLvlDesc = null!;
    public DataField LockByLevel = null!;
    public DataField LockByCharacter = null!;
    public DataField LockByCharacterDesc = null!;
    public DataField CampaignCharacter = null!;

    /// <summary>The kind of episode; <see cref="Description2"/> is its tag line.</summary>
    public DataField Description1 = null!;
    public DataField Description2 = null!;
    public DataField LeagueIcon = null!;
    public DataField UserRank = null!;
    public DataField TimeComponent = null!;
    public DataField Time = null!;
    public DataField Title = null!;
    public DataField Icon = null!;
    public DataField Description = null!;
    public DataField Energy = null!;
    public DataField EnergyIcon = null!;
    public DataField EndingSoonComponent = null!;
    public EventField OnStart = null!;
}
