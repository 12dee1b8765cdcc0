using Korvat.Core;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Bosses;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Pools;

namespace Talvo.DevTools.Views;

/// <summary>
/// No level or event has a boss fight. While this component is loaded, the game skips its menus and plays endless runs that have one. They
/// cost nothing, and their results are not submitted.
/// </summary>
public class BossFightScene : Script
{
    /// <summary>The seconds between fights. A fight starts at the first suitable road after this time.</summary>
    private const float TimeBetweenFights = 3;

    /// <summary>Starts a new run whenever one ends, until the client restarts.</summary>
    public async Task Play(GameService game)
    {
        var me = ServiceLocator.Get<UserService>().Me;
        var agent = me.Settings.SelectedCharacter;

        // A new player has unlocked neither the agent nor its gadget.
        if (!me.Inventory.HasItem(agent))
        {
            agent.Set(1);
            me.UnlockSkills(agent);
        }
        var boss = BossModeData.GetBossData(BossType.Drosk)!;
        var endless = ServiceLocator
            .Get<BalanceService>()
            .LiveOpsEndless.SortedData.First(row => row.EnvironmentReference == (uint)boss.Environment);

        // The run itself never plays this callout.
        EventLocator
            .Find<BossEvents>()
            .BossFightStarted.AddListener(type => TaskRunner.Run(game._gameLogic!._calloutController.ActivateBossPigeonCallout(type)));
        while (true)
        {
            var data = GameDataBuilder.GetBuilder().GameMode(new GmEndlessEvent(endless)).Character(0).Build(tutorialService: null);
            data.LevelData.MoodIndex = 0;
            data.BossMode = CreateSettings(boss, data.SharedPool);
            await game.PlayUnrecorded(data);
        }
    }

    private static BossMData CreateSettings(BossModeData boss, SharedPool pool)
    {
        var assets = ServiceLocator.Get<AssetManager>();
        var templates = new SingleCopyAssetManager(assets);
        return new()
        {
            HasBossFight = true,
            BossType = boss.Type,
            MinTimeBetweenBossFights = TimeBetweenFights,
            MaxTimeBetweenBossFights = TimeBetweenFights,
            Hitpoints = (int)boss.HitPoints,
            ChargesPerHit = boss.PowerUpPerFire,
            BossAttackDistance = boss.BossAttackDistance,
            TiltStrength = boss.TiltStrength,
            BossAsset = templates.GetGameObject(boss.Prefab),
            IdleMove = boss.IdleMove,
            PrimaryMove = boss.PrimaryMove,
            SecondaryMove = boss.SecondaryMove,
            PrimaryWeaponGroup = boss.PrimaryGroupFactory,
            PrimaryWeaponFactory = FactoryOf(boss.PrimaryWeapon),
            SecondaryWeaponGroup = boss.SecoundaryGroupFactory,
            SecondaryWeaponFactory = FactoryOf(boss.SecondaryWeapon),
            PigeonMain = assets.LoadAsset<SceneObject>(boss.BossPigeonMain),
            Pigeons = Array.ConvertAll(boss.BossPigeons, pigeon => assets.LoadAsset<BaseBossPigeonView>(pigeon)!),
            PigeonDistance = boss.BossPigeonDistance,
            PigeonOffset = boss.BossPigeonOffset,
            PigeonBossAttackWeapon = FactoryOf(boss.PigeonMainWeapon),
            PigeonLaneObjectAttackWeapon = FactoryOf(boss.PigeonLOWeapon),
            IngameCamera = assets.LoadAsset<VirtualCamera>(boss.IngameCamera),
            BossIntroAsset = assets.LoadAsset<Director>(boss.CinematicIntro),
            BossShortIntroAsset = assets.LoadAsset<Director>(boss.CinematicShortIntro),
            BossOutroAsset = assets.LoadAsset<Director>(boss.CinematicOutro),
            BossDieOutroAsset = assets.LoadAsset<Director>(boss.CinematicBossDieOutro),
            BossDefeateCharacterOutroAsset = assets.LoadAsset<Director>(boss.CinematicBossDefeateCharacterOutro),
        };

        WeaponControlFactory? FactoryOf(WeaponSetup? weapon) => weapon?.GetWeaponControlFactory(templates, pool);
    }
}
