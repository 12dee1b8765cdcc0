/*
 * Checks how JsonParser maps objects to JSON and back, using the private Agent class as the model.
 * Only properties marked with JsonProperty take part, under a given key or one derived from the
 * property name. Reading tolerates some mismatched values and throws on others.
 */
using Korvat.Json;

namespace Korvat.Tests;

public class JsonMappingTests
{
    [Fact]
    public void Annotated_properties_are_written_under_their_keys()
    {
        var agent = new Agent
        {
            PlayerName = "Ana",
            Number = 7,
            Partner = new() { Number = 8 },
            Ranks = { ["gold"] = 2 },
        };

        // PlayerName becomes "player_name" for lack of an explicit key. Null properties are left
        // out, as the partner shows, and Secret is missing because it has no attribute.
        Assert.Equal(
            """{"player_name":"Ana","id":7,"partner":{"id":8,"kind":"Spy","ranks":{}},"kind":"Spy","ranks":{"gold":2}}""",
            JsonParser.Serialize(agent).ToJson()
        );
        Assert.Equal("\"\"", JsonParser.Serialize<Agent?>(null).ToJson());
    }

    [Fact]
    public void Matching_properties_are_set_and_the_rest_keep_their_values()
    {
        // A number doesn't turn into a string, so the name becomes "". "12" is parsed, 300.7 is
        // cut to 300, 1 selects Boss, and the null rank is skipped.
        var agent = JsonParser.Deserialize<Agent>(
            """{"player_name":5,"id":"12","partner":{"id":300.7},"kind":1,"ranks":{"gold":2,"none":null},"secret":"x"}"""
        );

        Assert.Equal("", agent.PlayerName);
        Assert.Equal(12, agent.Number);
        Assert.Equal(300, agent.Partner?.Number);
        Assert.Equal(Kind.Boss, agent.Kind);
        Assert.Equal(new Dictionary<string, int> { ["gold"] = 2 }, agent.Ranks);
        Assert.Equal("kept", agent.Secret);
    }

    /// <summary>
    /// Enum names are case-sensitive and enum numbers must be defined.
    /// </summary>
    [Theory]
    [InlineData("""{"kind":7}""", typeof(ArgumentException))]
    [InlineData("""{"kind":"spy"}""", typeof(ArgumentException))]
    [InlineData("""{"id":"many"}""", typeof(FormatException))]
    [InlineData("""{"id":""", typeof(JsonParseException))]
    public void A_value_that_cannot_be_converted_throws(string text, Type exceptionType) =>
        Assert.Throws(exceptionType, () => JsonParser.Deserialize<Agent>(text));

    private enum Kind
    {
        Spy,
        Boss,
    }

    private sealed class Agent
    {
        [JsonProperty]
        public string? PlayerName { get; set; }

        [JsonProperty("id")]
        public int Number { get; set; }

        [JsonProperty]
        public Agent? Partner { get; set; }

        [JsonProperty]
        public Kind Kind { get; set; }

        /// <summary>
        /// Starts non-null because the initializer in the first test adds to the existing
        /// dictionary.
        /// </summary>
        [JsonProperty]
        public Dictionary<string, int> Ranks { get; set; } = [];

        public string Secret { get; set; } = "kept";
    }
}
