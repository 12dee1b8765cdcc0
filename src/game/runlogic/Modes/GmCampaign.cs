using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>A campaign: always open, and each run costs energy.</summary>
public class GmCampaign(EpisodeData episode, LevelData? level, LevelDifficulty difficulty)
    : GmEpisode(GameModeType.Campaign, episode, level, difficulty)
{
    public override bool IsAvailableInTime() => true;

    public override Task<UseEnergyResult> UseEnergy() => UseEpisodeEnergy();
}
