/*
 * Turns the chosen agent, the skin and the player level into the character, ability, gadget and
 * vehicle data of a run. Ability numbers pass through GetAbilityValue, which adds the skin's value
 * to the level's value. The lookups depend on _characterType and _environment, so both must be set
 * before these methods run. SetVehicleModeData is used twice in a tutorial run: once while the
 * data is built, and again after the tutorial has replaced the ride duration.
 */
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Player;
using AbilityData = Talvo.Balance.Data.AbilityData;

namespace Talvo.GameLogic;

/// <content>Builds the agent's data and the ability values from the agent's skills and the player level.</content>
public partial class GameDataBuilder
{
    /// <summary>
    /// The catalog is searched again on each access, and a missing entry throws here, so callers
    /// need no null check.
    /// </summary>
    private CharacterData Agent =>
        AssetDataBase.Find(DataBaseType.Characters, _characterType, static (CharacterData data) => data.Type)
        ?? throw new InvalidDataException($"The catalog has no agent {_characterType}.");

    /// <summary>
    /// A class other than the three listed gets a speed modifier of 0.
    /// </summary>
    private IngameCharacterData GetCharacterData() =>
        new()
        {
            CharacterPrefab = _assetManager.LoadAsset<SceneObject>(Agent.MainPrefab),
            CharacterClass =
                CharacterClassData.GetCharacterClassData(Agent.Class)
                ?? throw new InvalidDataException($"The catalog has no class {Agent.Class}."),
            CharacterClassSpeedModifier = Agent.Class switch
            {
                CharacterClassType.Fast => ValueOf(General.FastCharacterClassSpeed),
                CharacterClassType.Normal => ValueOf(General.NormalCharacterClassSpeed),
                CharacterClassType.Slow => ValueOf(General.SlowCharacterClassSpeed),
                _ => 0,
            },
        };

    private IngameAbilityData GetAbilityData(CharacterSkin skin)
    {
        // The gadget is the first key of the skin's gadgets, or null if there is none, which
        // SetupTutorial rejects with an exception.
        return new()
        {
            FlyControlProvider = Agent.FlyControlProvider,
            Gadget = skin.Gadgets.Keys.FirstOrDefault() is { } gadget ? GetGadgetData(gadget, skin) : null,
            ScoreMultiplier = Get(AbilityKind.General_AddEndlessScoreMultiplierPercent),
            CoinMultiplierPercent = Get(AbilityKind.General_AddSoftCurrencyMultiplierPercent),
            DistanceMultiplierPercent = Get(AbilityKind.General_AddDistanceMultiplierPercent),
            ActionScoreMultiplierPercent = Get(AbilityKind.General_AddActionScoreMultiplierPercent),
            PigeonPickupScoreMultiplierPercent = Get(AbilityKind.General_AddPigeonPickupScoreMultiplierPercent),
            BriefcasePickupScoreMultiplierPercent = Get(AbilityKind.General_AddBriefcasePickupScoreMultiplierPercent),
            AddJumpScore = Get(AbilityKind.General_AddJumpScore),
            AddSlideKickScore = Get(AbilityKind.General_AddSlideKickScore),
            AddFreeReviveChance = Get(AbilityKind.General_AddFreeReviveChance),
            VehicleDistanceMultiplierPercent = Get(AbilityKind.General_AddVehicleDistanceScoreMultiplierPercent),
            SpringboardScoreMultiplierPercent = Get(AbilityKind.General_AddSpringBoardScoreMultiplierPercent),
        };

        // Reference 0 is passed because these kinds are not tied to one gadget or vehicle, unlike
        // the lookups below that pass an ID.
        float Get(AbilityKind kind) => GetAbilityValue(skin, kind, 0);
    }

    private Gadget GetGadgetData(GadgetSkinData gadget, CharacterSkin skin)
    {
        // Additions and reductions are separate abilities, so 30 added and 5 removed give a
        // cooldown of 25. Nothing clamps the result: a larger reduction makes it negative.
        var coolDown =
            GetAbilityValue(skin, AbilityKind.Gadget_AddCooldownTime, gadget.ID)
            - GetAbilityValue(skin, AbilityKind.Gadget_RemoveCooldownTime, gadget.ID);
        var duration = GetAbilityValue(skin, AbilityKind.Gadget_AddTime, gadget.ID);
        // The gadget counts as present if either number is positive, so a duration of 5 is enough
        // even with a cooldown of 0.
        return new()
        {
            ID = gadget.ID,
            Type = (GadgetType)gadget.ID,
            CoolDown = coolDown,
            Duration = duration,
            HasGadget = coolDown > 0 || duration > 0,
        };
    }

    private VehicleModeData GetVehicleGameModeData(CharacterSkin skin)
    {
        // A skin without vehicles gets an empty object rather than null, so that SetupTutorial can
        // still write to it.
        if (skin.Vehicles.Keys.FirstOrDefault() is not { } vehicle)
            return new();
        // The duration must be set before SetVehicleModeData runs, because that method resets it
        // to 0 when the environment does not match.
        var data = new VehicleModeData { ID = vehicle.ID, Duration = GetAbilityValue(skin, AbilityKind.Vehicle_AddTime, vehicle.ID) };
        SetVehicleModeData(data);
        return data;
    }

    /// <summary>A vehicle is available in one environment only.</summary>
    private void SetVehicleModeData(VehicleModeData data)
    {
        var vehicle =
            VehicleData.GetData((VehicleType)data.ID)
            ?? throw new InvalidDataException($"The catalog has no vehicle {(VehicleType)data.ID}.");
        data.ClassData =
            VehicleClassData.GetData(vehicle.Class) ?? throw new InvalidDataException($"The catalog has no vehicle class {vehicle.Class}.");
        // Compared with _environment, which Build has already switched for the tutorial run.
        data.CanUseVehicleOnEnvironment = data.ClassData.Environment == _environment;
        if (!data.CanUseVehicleOnEnvironment)
            data.Duration = 0;
        // Assets are loaded only for a ride that can take place. Otherwise the asset properties
        // are left as they were.
        if (!data.IsVehicleModeEnabled)
            return;
        data.VehicleAsset = _assetManager.LoadAsset<SceneObject>(vehicle.MainPrefab);
        data.IntroAsset = _assetManager.LoadAsset<Director>(vehicle.CinematicIntro);
        data.OutroAsset = _assetManager.LoadAsset<Director>(vehicle.CinematicOutro);
        data.Camera = _assetManager.LoadAsset<VirtualCamera>(vehicle.Camera);
    }

    /// <summary>The sum of the agent's and the player level's values. A multiplier that neither provides is 1.</summary>
    private float GetAbilityValue(CharacterSkin skin, AbilityKind kind, uint reference)
    {
        var me = _userService.Me;
        // The two sources are summed before the default is applied: 1.2 from the skin and 0.1 from
        // the level give 1.3.
        var value =
            me.Inventory.GetCharacterAbilityValue(skin, kind, reference, environment: 0)
            + _xpSystemService.GetAbilitiesOnLevel(me.UserLevel).GetAbilityValue(kind, reference, environment: 0);
        // The sum is a float, so it is compared with a tolerance instead of exactly.
        var isNone = MathUtils.Approximately(value, 0, MathUtils.Epsilon);
        // A kind that is absent from the table counts as additive and keeps its 0. For a
        // multiplier, 0 would wipe out whatever it is applied to.
        return isNone && AbilityData.IsAbilityMultiplier.GetValueOrDefault(kind) ? 1 : value;
    }
}
