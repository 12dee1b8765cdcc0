/*
 * Fills one leaderboard row from a record. Initialize first decides whether the record belongs to
 * the local player, then picks the background and the source of name, icon and name tag
 * accordingly. Rank, score and character come from the record in either case.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Data;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>One player's row in the leaderboard of an endless event.</summary>
public class EndlessRankingUserList : DataRow
{
    public long UserId;
    public DataField Rank = null!;
    public DataField UserName = null!;
    public DataField PlayerIcon = null!;
    public DataField NametagIcon = null!;
    public DataField CharacterName = null!;
    public DataField Score = null!;
    public DataField BaseBg = null!;
    public DataField MeBg = null!;
    public EventField OnClick = null!;

    /// <param name="userData">The local player, whose current name, icon and name tag replace those of their record.</param>
    public void Initialize(UserData userData, EndlessLeaderboardRecord record)
    {
        var isMe = record.UserId == userData.ID;
        UserId = record.UserId;
        Rank.Set($"{record.Rank}");
        Score.Set(FormatUtil.FormatNumber((long)record.Score, shorten: false));
        // The record may be older than the player's latest choice, so their own row reads the live
        // profile instead.
        UserName.SetSingleValue(isMe ? userData.Name : record.Name);
        // The two backgrounds are exact opposites, so a row shows one of them.
        MeBg.SetVisible(isMe);
        BaseBg.SetVisible(!isMe);
        ShowItem(NametagIcon, DataBaseType.PlayerNametagCurrencies, isMe ? userData.Settings.SelectedNameTag : record.PlayerNametag);
        ShowItem(PlayerIcon, DataBaseType.PlayerIconCurrencies, isMe ? userData.Settings.SelectedIcon : record.PlayerIcon);
        // The skin is looked up in the local player's inventory for other players' rows as well.
        // If that gives null, the name is left blank.
        CharacterName.Set(
            userData.Inventory.GetCharaterSkin(record.CharacterId) == null
                ? ""
                : ServiceLocator.Get<LocalizationService>().GetLocalizationName(record.CharacterId)
        );
    }

    /// <summary>
    /// An id of 0 means nothing is selected and skips the catalog. That case and an id without an
    /// asset both hide the field.
    /// </summary>
    private static void ShowItem(DataField field, DataBaseType catalog, uint id)
    {
        var asset = id == 0 ? null : AssetDataBase.Instance.GetItemAssetData(catalog, id);
        field.SetVisible(asset != null);
        field.SetSingleValue(ServiceLocator.Get<GUIService>().LoadSpriteAsset(asset));
    }
}
