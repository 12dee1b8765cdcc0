/*
 * Checks how language tables in Markdown become game texts and which mistakes in them are
 * reported. Read turns the given texts into languages, the first as English and the others as
 * German, and LanguageContent.Check compares them with the first one and with the strings that the
 * game requires.
 */
using Talvo.Balance;
using Talvo.Content.Balance;
using Talvo.Content.Languages;
using Talvo.Data;

namespace Talvo.Content.Tests.Languages;

public class LanguageTests
{
    private const string English = """
        # English, EN

        | id | text |
        | -- | ---- |
        | Hello | Hello {0}, from {1} |

        | Currency | name | description |
        | -- | -- | -- |
        | SoftCurrency | Coins | Money |
        """;

    [Fact]
    public void Item_strings_get_the_ids_that_the_game_looks_up()
    {
        var document = Read(English)[0].ToDocument();

        Assert.Equal(
            """{"name":"English","languageCode":"EN","texts":{"Hello":"Hello {0}, from {1}","Currency_name_201392386":"Coins","Currency_description_201392386":"Money"}}""",
            document.ToJson()
        );
    }

    [Theory]
    [InlineData("| Hello | Aus {1}: hallo {0} |", "| SoftCurrency | Münzen | Geld |", null)]
    [InlineData(
        "| Hello | Hallo {0} |",
        "| SoftCurrency | Münzen | Geld |",
        "German.md(5): error : 'Hello' needs a translation, with all placeholders, of: Hello {0}, from {1}"
    )]
    [InlineData(
        "| Hello | Aus {1}: hallo {0} |",
        "| SoftCurrency | Münzen | |",
        "German.md(1): error : 'Currency_description_12.1.1.2' needs a translation, with all placeholders, of: Money"
    )]
    [InlineData(
        "| Hello | {0} {1} |\n| Bye | Tschüss |",
        "| SoftCurrency | Münzen | Geld |",
        "German.md(6): error : the first language has no string 'Bye'"
    )]
    [InlineData(
        "| Hello | {0} {1} |\n| Hello | {1} {0} |",
        "| SoftCurrency | Münzen | Geld |",
        "German.md(6): error : 'Hello' is defined twice"
    )]
    [InlineData("| Hello | {0} {1} |", "| SoftMoney | Münzen | Geld |", "German.md(9): error : 'SoftMoney' is not an id")]
    public void A_language_has_the_same_texts_as_English(string text, string item, string? error)
    {
        var german = $"# Deutsch, DE\n\n| id | text |\n| - | - |\n{text}\n\n| Currency | name | description |\n| - | - | - |\n{item}\n";

        var thrown = Record.Exception(() => LanguageContent.Check(Read(English, german), []));

        // Without an expected error this line passes for any message, because every string
        // contains the empty one; the next line then rejects an exception.
        Assert.Contains(error ?? "", thrown?.Message ?? "");
        Assert.Equal(error == null, thrown == null);
    }

    [Fact]
    public void A_missing_required_string_is_an_error()
    {
        var classes = new CharacterClassDataBase { Entries = [new() { LocalizationName = "CharacterClass_Lazy" }] };

        // English defines Hello, so only the class name may be reported as missing.
        var errors = Assert.Throws<InvalidDataException>(() =>
            LanguageContent.Check(Read(English), RequiredTexts.Of(classes).Append("Hello"))
        );

        Assert.EndsWith("src/content/Languages/English.md(1): error : the game needs a string 'CharacterClass_Lazy'", errors.Message);
    }

    private static Language[] Read(params string[] texts)
    {
        // The balance must know Currency before the tables are read, because the item rows name
        // their items by balance ids.
        var balance = new BalanceService();
        balance.InitBalance(new() { ["Currency"] = new Korvat.Json.JObject { ["kind"] = 12 } });
        return LanguageContent.Read(
            texts.Index().Select(text => new TableFile(text.Index == 0 ? "English" : "German", text.Item, "Languages")),
            balance
        );
    }
}
