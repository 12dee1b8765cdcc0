using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints for gift codes and invites. A player's invite code is the user id.</summary>
internal static class Codes
{
    private const string CodeParameter = "code=";

    /// <summary>Each player can redeem each gift once. The news articles publish its code, which differs between languages.</summary>
    private static readonly (string[] Codes, uint Bundle, DateTime LastDay)[] Gifts =
    [
        (["PIGEON", "TAUBE", "PICCIONE", "PALOMA", "POMBO", "ГОЛУБЬ", "HATO", "BIDULGI"], 0x10_06_01_03, new(2099, 12, 31)),
    ];

    /// <summary>Accepts a bare code or a link that contains one.</summary>
    [Endpoint("dl/view")]
    public static JObject Redeem(PlayerRequest request)
    {
        var code = request.Text(URL).Split(CodeParameter)[^1].Split('&')[0].Trim().ToUpperInvariant();
        var isInvite = long.TryParse(code, out var inviter);
        var bundle = isInvite ? AcceptInvite(inviter, request) : AcceptGift(code, request);
        request.Ledger.Give(InventoryChangeType.DeeplinkAttachment, bundle, 1);
        return new()
        {
            [DEEPLINK] = new JObject
            {
                [ID] = bundle,
                [DEEPLINK_CATEGORY] = (int)(isInvite ? DeeplinkCategory.Referral : DeeplinkCategory.Reward),
                [CODE] = code,
            },
        };
    }

    /// <summary>Fills both fields, so that the client does not try to shorten the link.</summary>
    [Endpoint("dl/refcode")]
    public static JObject GetInviteLink(PlayerRequest request)
    {
        var link = $"{DeepLinkService.InviteBaseUrl}{request.Player.Uid}";
        return new() { [URL] = link, [DYNAMIC_LINK] = link };
    }

    /// <summary>Stores nothing, because the link follows from the user id.</summary>
    [Endpoint("dl/register")]
    public static JObject RegisterInviteLink(PlayerRequest request) => new();

    /// <summary>Returns the bundle to grant.</summary>
    private static uint AcceptGift(string code, PlayerRequest request)
    {
        var gift = Array.Find(Gifts, gift => gift.Codes.Contains(code));
        if (gift.Codes is null)
            throw new TalvoException("There is no such code.", TalvoServerErrorCode.InvalidDeeplink);
        if (request.Now.Date > gift.LastDay)
            throw new TalvoException("The code has expired.", TalvoServerErrorCode.DeeplinkExpired);
        if (!request.Player.RedeemedCodes.Add(gift.Codes[0]))
            throw new TalvoException("The code was already redeemed.", TalvoServerErrorCode.DeeplinkAlreadyViewed);
        return gift.Bundle;
    }

    /// <summary>Sends the inviter a reward and returns the bundle to grant to the invited player.</summary>
    private static uint AcceptInvite(long inviterUid, PlayerRequest request)
    {
        var general = request.Balance.General;
        if (inviterUid == request.Player.Uid)
            throw new TalvoException("The code is the player's own.", TalvoServerErrorCode.DeeplinkNotAuthorized);
        var inviter =
            request.Game.Players.Find(inviterUid)
            ?? throw new TalvoException("There is no such code.", TalvoServerErrorCode.InvalidDeeplink);
        if (request.Player.WasInvited)
            throw new TalvoException("The player has already accepted an invite.", TalvoServerErrorCode.DeeplinkAlreadyViewed);
        if (inviter.AcceptedInvites >= general[General.DeepLinkInviteLimit].IntValue)
            throw new TalvoException("The code has reached its limit.", TalvoServerErrorCode.DeeplinkLimitReached);

        request.Player.WasInvited = true;
        inviter.AcceptedInvites++;
        var reward = request.Balance.BundleContents.GetDataByReference(general[General.DeepLinkRefferalReward].Reference) ?? [];
        inviter.Inbox.Send(
            request.Now,
            "Letter_Referral",
            reward.ToDictionary(content => content.RewardID, content => content.RewardValue)
        );
        request.Game.Players.Save(inviter);
        return general[General.DeepLinkInviteReward].Reference;
    }
}
