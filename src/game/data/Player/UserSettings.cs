/*
 * Keeps the player's settings in memory and in step with the server. Refresh takes a response and
 * passes each entry to Read, which converts the value by its type and raises no event. The setters
 * work the other way: they send the new value through UpdateSettings and store it once that
 * returns true. All of them except SetRatedAsync and SetFineshedAbilityTutorials then raise an
 * event on the shared UserEvents.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.Player;

/// <summary>
/// The player's settings, stored on the server. A change is applied and its event raised only after the server has accepted it.
/// </summary>
public class UserSettings(UserInventory inventory)
{
    private readonly IHttpService _httpService = ServiceLocator.Get<IHttpService>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    /// <summary>
    /// Fallback when nothing is selected or the inventory does not know the selected id. A lookup
    /// that finds nothing is repeated at the next refresh.
    /// </summary>
    private CharacterSkin? _firstCharacter;

    /// <summary>Screen position of the skill buttons during a run.</summary>
    public enum ControlPosition
    {
        /// <summary>
        /// SetControlType sends these numbers and Read casts them back, so renumbering would change
        /// the meaning of settings already stored.
        /// </summary>
        RightSide = 0,
        LeftSide = 1,
        Center = 2,
    }

    /// <summary>The player's choice; <see cref="GameMode.GmBase.Runner"/> is the agent of a run. Set by the first refresh.</summary>
    public CharacterSkin SelectedCharacter { get; set; } = null!;
    public uint SelectedLevel { get; set; }
    public uint SelectedGadget { get; set; }

    /// <summary>Bit mask of the completed tutorials.</summary>
    public ulong TutorialFlags { get; set; }
    public bool Rated { get; set; }

    /// <summary>Selected variant by agent id, for agents that do not use their default variant.</summary>
    public Dictionary<uint, uint> SelectedCharacterVariants { get; set; } = [];
    public uint SelectedNameTag { get; set; }
    public uint SelectedIcon { get; set; }

    /// <summary>Ids of the skills whose tutorials are completed.</summary>
    public HashSet<uint> AbilityTutorialsFinished { get; set; } = [];
    public ControlPosition ControlType { get; set; }

    /// <summary>Applies the complete settings from a response. The inventory must already contain the agents.</summary>
    public void Refresh(JArray? data)
    {
        if (data is null)
            return;
        // Must be set before the loop, because Read falls back on it.
        _firstCharacter ??= inventory.GetCharaterSkin(_balanceService.General[General.FirstCharacter].Reference);
        // Fills only a missing selection. An entry in the data can still replace it below, and
        // without one the current agent stays selected.
        SelectedCharacter ??= _firstCharacter!;
        // An agent without an entry in the new data thereby returns to its default variant. The
        // other settings are not reset and keep their value if the data omits them.
        SelectedCharacterVariants.Clear();
        foreach (var setting in data)
            Read((AccountSettingsType)(int)setting[ServerFields.TYPE], setting[ServerFields.REFERENCE], setting[ServerFields.VALUE]);
    }

    /// <summary>Returns true if the server accepted the change.</summary>
    public async Task<bool> UpdateSettings(AccountSettingsType type, uint reference, string value)
    {
        // The value travels as text for every type. The reference is 0 except for a variant, where
        // it is the agent id.
        JObject setting = new()
        {
            [ServerFields.TYPE] = (int)type,
            [ServerFields.REFERENCE] = reference,
            [ServerFields.VALUE] = value,
        };
        // An exception from the request is not caught here. It reaches the setter's caller before
        // anything has been stored.
        var response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.UPDATE_SETTINGS, setting);
        return response.Success;
    }

    public async Task SetSelectedLevel(uint id)
    {
        var old = SelectedLevel;
        // An unchanged id returns before any request is sent. Going from 5 to 7 sends "7" and then
        // raises the event with 5 and 7.
        if (id == old || !await UpdateSettings(AccountSettingsType.SelectedLevel, 0, $"{id}"))
            return;
        SelectedLevel = id;
        _userEvents.SelectedLevelChanged.Raise(old, id);
    }

    /// <summary>Also raises the variant event. Both events are raised even if the agent was already selected.</summary>
    public async Task SetSelectedCharacter(CharacterSkin characterSkin)
    {
        var old = SelectedCharacter;
        // There is no check for an unchanged agent, so selecting the same one again still sends a
        // request.
        if (!await UpdateSettings(AccountSettingsType.SelectedCharacter, 0, $"{characterSkin.ID}"))
            return;
        SelectedCharacter = characterSkin;
        _userEvents.SelectedCharacterChanged.Raise(old, characterSkin);
        // An agent without an entry uses its default variant, and then no variant event is raised.
        if (SelectedCharacterVariants.TryGetValue(characterSkin.ID, out var variant))
            _userEvents.SelectedCharacterVariantChanged.Raise(variant);
    }

    public async Task SetTutorialFlags(ulong flags)
    {
        var old = TutorialFlags;
        // The argument replaces the whole mask, so it must include the bits that are already set.
        // To add bit 4 to a mask of 1, pass 5.
        if (flags == old || !await UpdateSettings(AccountSettingsType.TutorialFlags, 0, $"{flags}"))
            return;
        TutorialFlags = flags;
        _userEvents.TutorialFlagsChanged.Raise(old, flags);
    }

    public async Task SetRatedAsync(bool rated)
    {
        // No event follows, so code that shows this value has to read the property again.
        if (rated != Rated && await UpdateSettings(AccountSettingsType.Rated, 0, $"{rated}"))
            Rated = rated;
    }

    /// <param name="reference">The agent id.</param>
    public async Task SetSelectedCharacterVariant(uint reference, uint variantId)
    {
        // A missing entry counts as 0, so passing 0 for an agent without an entry does nothing. If
        // the entry is 3, passing 0 sends the change and stores 0.
        if (
            variantId == SelectedCharacterVariants.GetValueOrDefault(reference)
            || !await UpdateSettings(AccountSettingsType.SelectedCharacterVariant, reference, $"{variantId}")
        )
            return;
        SelectedCharacterVariants[reference] = variantId;
        _userEvents.SelectedCharacterVariantChanged.Raise(variantId);
    }

    public async Task SetSelectedNameTag(uint id)
    {
        var old = SelectedNameTag;
        // An id of 0 is ignored, so this method cannot clear the name tag.
        if (id == 0 || id == old || !await UpdateSettings(AccountSettingsType.SelectedNameTag, 0, $"{id}"))
            return;
        SelectedNameTag = id;
        _userEvents.SelectedNameTagChanged.Raise(old, id);
    }

    public async Task SetSelectedIcon(uint id)
    {
        var old = SelectedIcon;
        // As with the name tag, 0 is ignored and cannot clear the icon.
        if (id == 0 || id == old || !await UpdateSettings(AccountSettingsType.SelectedIcon, 0, $"{id}"))
            return;
        SelectedIcon = id;
        _userEvents.SelectedIconChanged.Raise(old, id);
    }

    public async Task SetControlType(ControlPosition controlType)
    {
        var old = ControlType;
        // The enum is sent as its number, and the event carries numbers too: LeftSide to Center
        // sends "2" and raises 1 and 2.
        if (controlType == old || !await UpdateSettings(AccountSettingsType.ControlType, 0, $"{(int)controlType}"))
            return;
        ControlType = controlType;
        _userEvents.ControlTypeChanged.Raise((int)old, (int)controlType);
    }

    public async Task SetFineshedAbilityTutorials(HashSet<uint> characterSkinAbilityIds)
    {
        // The ids are packed as a JSON array inside the text value, which ReadAbilityTutorials
        // parses again. The set must be complete, because it replaces the earlier one.
        var ids = new JArray(characterSkinAbilityIds.Select(id => (JValue)id));
        // The caller's set itself is stored, not a copy, so later changes to it show up here
        // without reaching the server.
        if (await UpdateSettings(AccountSettingsType.FinishedAbilityTutorials, 0, ids.ToJson()))
            AbilityTutorialsFinished = characterSkinAbilityIds;
    }

    /// <summary>
    /// Types without a case are ignored, so an unknown setting in a response does not stop the
    /// refresh.
    /// </summary>
    private void Read(AccountSettingsType type, uint reference, JValue value)
    {
        switch (type)
        {
            case AccountSettingsType.SelectedLevel:
                SelectedLevel = value;
                break;
            case AccountSettingsType.SelectedCharacter:
                SelectedCharacter = inventory.GetCharaterSkin(value) ?? _firstCharacter!;
                break;
            case AccountSettingsType.TutorialFlags:
                TutorialFlags = value;
                break;
            case AccountSettingsType.Rated:
                Rated = value.AsBool(false);
                break;
            // An entry with agent 0 or variant 0 matches no case and is dropped, which leaves that
            // agent on its default variant.
            case AccountSettingsType.SelectedCharacterVariant when reference != 0 && value.AsUint(0) is not 0 and var variant:
                SelectedCharacterVariants[reference] = variant;
                break;
            case AccountSettingsType.SelectedNameTag:
                SelectedNameTag = value;
                break;
            case AccountSettingsType.SelectedIcon:
                SelectedIcon = value;
                break;
            case AccountSettingsType.ControlType:
                ControlType = (ControlPosition)(int)value;
                break;
            case AccountSettingsType.FinishedAbilityTutorials:
                ReadAbilityTutorials(value);
                break;
        }
    }

    /// <summary>Logs invalid JSON and keeps the previous value.</summary>
    private void ReadAbilityTutorials(JValue value)
    {
        // The new set is built completely before it is assigned, which is why a parse error leaves
        // the old one intact. Other exceptions pass through.
        try
        {
            AbilityTutorialsFinished = [.. JsonParser.ParseArray(value.AsString()).Select(id => (uint)id)];
        }
        catch (Exception exception) when (JsonParser.IsParseError(exception))
        {
            Log.Error("Cannot parse the finished ability tutorials: {0}", exception);
        }
    }
}
