/*
 * Fills a provider with the catalog's pigeons and, if the skin or level grants one, a pigeon to
 * start the run with. Build uses it only for runs other than the tutorial.
 */
using Korvat.Logging;
using Stage;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GameLogic;

/// <content>Builds the support pigeons.</content>
public partial class GameDataBuilder
{
    private PigeonProvider GetPigeonProvider(CharacterSkin skin)
    {
        var provider = new PigeonProvider();
        // At most one pigeon gets the bonus: a base of 10 and a bonus of 2 give 12 for the
        // favourite, while the others keep their base. If there is no favourite, null matches no
        // type.
        var (favourite, bonus) = GetPigeonAbility(skin, AbilityKind.General_AddPigeonDurationBonus);
        foreach (var data in AssetDataBase.All<PigeonData>(DataBaseType.Pigeons))
        {
            var duration = _balanceService.Pigeons.Get((uint)data.Type).AbilityValue;
            provider.Add(GetPigeon(data, favourite == data.Type ? duration + bonus : duration));
        }

        // This must follow the loop, because the prototype is looked up among the pigeons just
        // added.
        var (first, firstDuration) = GetPigeonAbility(skin, AbilityKind.Pigeon_StartWithPigeonDuration);
        if (first is null)
            return provider;
        if (provider.Get(first.Value) is { } prototype)
        {
            provider.SetHasStartPigeon(true);
            // The copy's duration replaces the prototype's and is not added to it.
            provider.SetStartPigeon(SupportPigeon.GetBuilder().Prototype(prototype).Duration(firstDuration).Build());
        }
        else
            Log.Error("StartPigeon not found!");
        return provider;
    }

    private SupportPigeon GetPigeon(PigeonData data, float duration) =>
        SupportPigeon
            .GetBuilder()
            .Duration(duration)
            .SetDestroyerPigeon(data.IsDestroyer)
            .Distance(data.Distance)
            .CanBePickup(data.IsSpawnable)
            .Type(data.Type)
            .Prefab(_assetManager.LoadAsset<SceneObject>(data.Prefab))
            .LaneObjectName(data.LaneObjectPrefab?.Name)
            .CalloutPrefab(_assetManager.LoadAsset<SceneObject>(data.CallOutPrefab))
            .ProgressPrefab(_assetManager.LoadAsset<SceneObject>(data.ProgressPrefab))
            .Offset(data.Offset)
            .Build();

    /// <summary>Finds the first pigeon for which the agent has the given ability.</summary>
    private (PigeonType? Pigeon, float Value) GetPigeonAbility(CharacterSkin skin, AbilityKind kind)
    {
        // The order of the balance rows decides when several qualify. The kind must not be a
        // multiplier, since GetAbilityValue returns 1 for an absent multiplier and the first row
        // would match.
        foreach (var id in _balanceService.Pigeons.Rows.Keys)
            if (GetAbilityValue(skin, kind, id) is > 0 and var value)
                return ((PigeonType)id, value);
        return (null, 0);
    }
}
