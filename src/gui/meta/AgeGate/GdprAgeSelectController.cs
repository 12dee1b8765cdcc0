using Korvat.GUIEngine;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <param name="IsRegistration">True asks a new player for age and consent; false shows the stored age, to change it.</param>
public sealed record GdprAgeSelectModel(bool IsRegistration) : IGUIModel;

/// <summary>The age gate. The registration form opens before the balance is loaded.</summary>
public class GdprAgeSelectController(GdprAgeSelectModel model) : GUIBaseScreenController<GdprAgeSelectModel, GUIGdprAgeSelect>(model)
{
    private GdprAgeSelectFields Fields => _gui.Fields.DataRow;

    public static Task<int> ShowGdprAndAgeSelect() => ShowSreen(new(IsRegistration: true));

    public static Task<int> ShowAgeSelect() => ShowSreen(new(IsRegistration: false));

    /// <summary>Returns the selected age, also if the screen was closed without confirming.</summary>
    public static async Task<int> ShowSreen(GdprAgeSelectModel model)
    {
        GdprAgeSelectController screen = new(model);
        await screen.WaitForResponse();
        var age = screen.GetSelectedAge();
        await screen.CloseAsync();
        return age;
    }

    public int GetSelectedAge() => Fields.Age.AsInt();

    public Task OnConfirmClicked(object? sender) => Respond(true);

    /// <summary>Ignores the back key during registration, so that the player cannot skip the consent.</summary>
    public override Task OnBack() => Model.IsRegistration ? Task.CompletedTask : base.OnBack();

    protected override void InitializeEx()
    {
        Fields.Registration.SetVisible(Model.IsRegistration);
        Fields.AgeChanger.SetVisible(!Model.IsRegistration);
        Fields.OnClose.SetVisible(!Model.IsRegistration);
        Fields.Age.Set(Model.IsRegistration ? 0 : _userService.Me.Age);
        Fields.OnConfirmClicked.SetOnClickTask(OnConfirmClicked);
        Fields.OnTermsOfUseClick.SetLink(LocalizationKeys.TERMSOFSERVICE_LINK);
        Fields.OnPrivacyPolicyClick.SetLink(LocalizationKeys.PRIVACYPOLICY_LINK);
        var hasLegalPages = Fields.OnTermsOfUseClick.IsVisible() && Fields.OnPrivacyPolicyClick.IsVisible();
        Fields.ConsentText.Set(hasLegalPages ? LocalizationKeys.AGEGATE_CONSENT : LocalizationKeys.AGEGATE_AGEISTRUE);
        Fields.OnClose.SetOnClickTask(OnClose);
        _gui.SetConsent(isGiven: !Model.IsRegistration);
    }
}
