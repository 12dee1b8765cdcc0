using Korvat.Client.Network;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Json;
using Korvat.Util;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

/// <param name="UserData">The account on this device.</param>
/// <param name="SignInToken">The social identity that is linked to another account.</param>
public sealed record AccountSelectorModel(UserData UserData, string SignInToken) : IGUIModel;

/// <summary>Lets the player keep this device's account or switch to the one that the social identity is linked to.</summary>
public class AccountSelectorController(AccountSelectorModel model)
    : GUIBaseScreenController<AccountSelectorModel, GUIAccountSelector>(model)
{
    private readonly IHttpService _httpService = ServiceLocator.Get<IHttpService>();
    private readonly AccountService _accountService = ServiceLocator.Get<AccountService>();
    private string? _otherGuid;

    /// <summary>True once the server has linked the identity to this device's account.</summary>
    public bool IsLoginSucceeded { get; set; }

    private AccountSelectorFields Row => _gui.Fields.DataRow;

    public async Task OnChooseThis(object? sender)
    {
        IsLoginSucceeded = await _accountService.SwapSocialAccounts(_model.SignInToken);
        _taskCompletionSource.TrySet(true);
    }

    /// <summary>Restarts the game. Does nothing until the other account has been loaded.</summary>
    public void OnChooseOther(object? sender)
    {
        if (!string.IsNullOrEmpty(_otherGuid))
            _accountService.ChangeUser(_otherGuid);
    }

    internal void ShowOtherAccount(UserData other, string? guid)
    {
        ShowAccount(other, Row.OtherName, Row.OtherHardCurrency, Row.OtherSoftCurrency, Row.OtherLevel, _gui.OtherAgents);
        _otherGuid = guid;
        if (!string.IsNullOrEmpty(guid))
            Row.OnChooseOther.SetState(ButtonState.Normal);
    }

    protected override void InitializeEx()
    {
        Row.OnCloseClick.SetOnClickTask(OnClose);
        Row.OnChooseThis.SetOnClickTask(OnChooseThis);
        Row.OnChooseOther.SetOnClick(OnChooseOther);
        Row.OnChooseOther.SetState(ButtonState.Disabled);
        _gui.ThisAgents.Clear();
        _gui.OtherAgents.Clear();
        ShowAccount(_model.UserData, Row.ThisName, Row.ThisHardCurrency, Row.ThisSoftCurrency, Row.ThisLevel, _gui.ThisAgents);
        TaskRunner.Run(LoadOtherPlayerData());
    }

    protected virtual async Task LoadOtherPlayerData()
    {
        JObject body = new() { [ServerFields.SOCIAL_TOKEN] = _model.SignInToken };
        var response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.GET_SOCIAL_LOGGED_IN_ACCOUNT, body);
        if (!_gui.Exists())
            return;
        if (response.GetJson() is not { } data)
        {
            var failure = _localizationService.Localize(LocalizationKeys.FAILEDGETOTHERPLAYERDATA);
            await _guiService.PopupResponseError(response, failure, needCloseButton: true);
            return;
        }

        UserData other = new(id: 0);
        await other.Refresh(data);
        ShowOtherAccount(other, data[ServerFields.OTHER_GUID].AsString());
    }

    private static void ShowAccount(
        UserData user,
        DataField name,
        DataField hardCurrency,
        DataField softCurrency,
        DataField level,
        DataModel<PlayerProfileAgents> agents
    )
    {
        var inventory = user.Inventory;
        name.Set(user.Name ?? "");
        hardCurrency.Set(FormatUtil.FormatNumber(inventory.GetHardCurrency(), false));
        softCurrency.Set(FormatUtil.FormatNumber(inventory.GetSoftCurrency(), false));
        level.Set(user.UserLevel);
        foreach (var skin in inventory.GetAllItem<CharacterSkin>()?.Where(inventory.HasItem) ?? [])
            agents
                .Append(0)
                .CharacterSlot.Set(new CharacterDisplayModel(skin, user, needTokens: false, needLevel: true, needCheckLock: false));
    }
}
