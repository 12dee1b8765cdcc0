/*
 * Checks how cultures map to the engine's languages, that the display culture decides the device's
 * language, and which culture supplies number and date formats. The methods on Device are called
 * directly, without running frames.
 */
using System.Globalization;

namespace Stage.Tests;

public class LanguageTests
{
    [Theory]
    [InlineData("en-GB", SystemLanguage.English)]
    [InlineData("pt-BR", SystemLanguage.Portuguese)]
    [InlineData("nb-NO", SystemLanguage.Norwegian)]
    [InlineData("hr-HR", SystemLanguage.SerboCroatian)]
    [InlineData("zh-CN", SystemLanguage.ChineseSimplified)]
    [InlineData("zh-TW", SystemLanguage.ChineseTraditional)]
    [InlineData("sw-KE", SystemLanguage.Unknown)]
    [InlineData("", SystemLanguage.Unknown)]
    public void The_language_of_a_device_is_known_by_its_culture(string culture, SystemLanguage language) =>
        Assert.Equal(language, Device.LanguageOf(new CultureInfo(culture)));

    [Fact]
    public void The_language_is_that_of_the_display_and_not_that_of_the_regional_formats()
    {
        var display = CultureInfo.CurrentUICulture;
        CultureInfo.CurrentUICulture = new("fr-FR");
        var language = Device.Language;
        // Restored before the assertion, so that a failure can't leave French set for other tests
        // on this thread.
        CultureInfo.CurrentUICulture = display;

        Assert.Equal(SystemLanguage.French, language);
    }

    /// <summary>
    /// The user's Swiss German formats fit a German display and are kept; for English they give way
    /// to plain "en".
    /// </summary>
    [Theory]
    [InlineData("DE", "de-CH", "de-CH")]
    [InlineData("EN", "de-CH", "en")]
    [InlineData("not a culture", "de-CH", "")]
    public void The_users_formats_are_kept_if_they_fit_the_displayed_language(string language, string user, string expected) =>
        Assert.Equal(expected, Device.FormatsOf(language, new(user)).Name);
}
