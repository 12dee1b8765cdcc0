/*
 * Describes how to reach a server database and writes that description to JSON.
 */
using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Model;

/// <summary>Address of a server database, without credentials.</summary>
public class Database
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public string Url { get; set; } = "";
    public string UserName { get; set; } = "";
    public int EnvironmentType { get; set; }
    public int Port { get; set; }
    public DatabaseType Type { get; set; }

    /// <summary>
    /// Type is written as its number, so GameDatabase appears as 3; renaming a member leaves the
    /// JSON unchanged, but renumbering it does not.
    /// </summary>
    public JObject ToJObject() =>
        new()
        {
            { "id", Id },
            { "name", Name },
            { "url", Url },
            { "userName", UserName },
            { "environmentType", EnvironmentType },
            { "port", Port },
            { "type", (int)Type },
        };
}
