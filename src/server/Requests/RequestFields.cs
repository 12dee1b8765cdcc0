using System.Numerics;
using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo.Server.Requests;

/// <summary>Typed access to a JSON object of a request. A missing or invalid field rejects the request.</summary>
internal class RequestFields(JObject values)
{
    private const int MaxNameLength = 64;

    public JObject Values => values;

    /// <summary>Also accepts numeric strings. Rejects values outside the type's range; integer types truncate fractions.</summary>
    public T Number<T>(string key)
        where T : INumber<T> => Convert<T>(values[key], key);

    /// <summary>Reads a non-negative value measured in a run.</summary>
    public T NonNegative<T>(string key)
        where T : INumber<T> => NonNegative(Number<T>(key), key);

    /// <summary>Reads a quantity of at least one.</summary>
    public int Count(string key) => Number<ushort>(key) is > 0 and var count ? count : throw Reject(key, "is out of range");

    public string Text(string key) => values[key] is JString text ? text.AsString() : throw Reject(key, "is not a string");

    public string TextOrEmpty(string key) => values[key].AsString();

    /// <summary>Reads an optional short string that is stored with the player.</summary>
    public string NameOrEmpty(string key) =>
        TextOrEmpty(key) is { Length: <= MaxNameLength } name ? name : throw Reject(key, "is too long");

    public T EnumValue<T>(string key)
        where T : struct, Enum =>
        Enum.ToObject(typeof(T), Number<int>(key)) is T member && Enum.IsDefined(member) ? member : throw Reject(key, "is out of range");

    /// <summary>Reads an id and returns its balance row.</summary>
    public T Row<T>(string key, BalanceTable<T> table)
        where T : BalanceData => table[Number<uint>(key)] ?? throw Reject(key, $"is not an id in {table.Name}");

    public RequestFields Object(string key) => values[key] is JObject members ? new(members) : throw Reject(key, "is not an object");

    /// <inheritdoc cref="Numbers"/>
    public IEnumerable<RequestFields> Objects(string key) =>
        values[key]
            .AsArray()
            .Select(value => value is JObject members ? new RequestFields(members) : throw Reject(key, "contains a non-object"));

    /// <summary>Empty if the field is missing.</summary>
    public IEnumerable<T> Numbers<T>(string key)
        where T : INumber<T> => values[key].AsArray().Select(value => Convert<T>(value, key));

    /// <summary>Reads an object that maps item ids to non-negative values.</summary>
    public IEnumerable<(uint Id, T Value)> NonNegativeById<T>(string key)
        where T : INumber<T> =>
        values[key].AsObject().Select(member => (Convert<uint>(member.Key, key), NonNegative(Convert<T>(member.Value, key), key)));

    private static T Convert<T>(JValue value, string key)
        where T : INumber<T>
    {
        T number;
        try
        {
            number = T.CreateChecked(value.AsDouble() ?? throw Reject(key, "is not a number"));
        }
        catch (OverflowException)
        {
            throw Reject(key, "is out of range");
        }
        return T.IsFinite(number) ? number : throw InvalidStatistic(key);
    }

    private static T NonNegative<T>(T number, string key)
        where T : INumber<T> => T.IsNegative(number) ? throw InvalidStatistic(key) : number;

    private static TalvoException InvalidStatistic(string key) =>
        new($"'{key}' is not a valid run statistic.", TalvoServerErrorCode.InvalidPlayerStats);

    private static TalvoException Reject(string key, string problem) => new($"'{key}' {problem}.", TalvoServerErrorCode.ParameterError);
}
