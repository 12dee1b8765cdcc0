using System.Numerics;
using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo.Server.Requests;

/// <summary>Reads an object of a request with the types that its fields must have. One that is missing or does not fit refuses the request.</summary>
internal class Fields(JObject values)
{
    public JObject Values => values;

    /// <summary>Numbers may also arrive as texts. Those beyond the type are refused, what follows the point is dropped.</summary>
    public T Number<T>(string key)
        where T : INumber<T> => Convert<T>(values[key], key);

    /// <summary>For what is counted or measured in a run. Never below 0.</summary>
    public T Measure<T>(string key)
        where T : INumber<T> => Measure(Number<T>(key), key);

    /// <summary>How many of something are wanted: at least one.</summary>
    public int Count(string key) => Number<ushort>(key) is > 0 and var count ? count : throw Refusal(key, "is out of range");

    public string Text(string key) => values[key] is JString text ? text.AsString() : throw Refusal(key, "is no text");

    public string TextOrEmpty(string key) => values[key].AsString();

    public T Member<T>(string key)
        where T : struct, Enum =>
        Enum.ToObject(typeof(T), Number<int>(key)) is T member && Enum.IsDefined(member) ? member : throw Refusal(key, "is out of range");

    /// <summary>The row of the balance that the field names.</summary>
    public T Row<T>(string key, BalanceTable<T> table)
        where T : BalanceData => table[Number<uint>(key)] ?? throw Refusal(key, $"leads to nothing in {table.Name}");

    public Fields Object(string key) => values[key] is JObject members ? new(members) : throw Refusal(key, "is no object");

    /// <inheritdoc cref="Numbers"/>
    public IEnumerable<Fields> Objects(string key) =>
        values[key].AsArray().Select(value => value is JObject members ? new Fields(members) : throw Refusal(key, "has what is no object"));

    /// <summary>None when the client has left the list out.</summary>
    public IEnumerable<T> Numbers<T>(string key)
        where T : INumber<T> => values[key].AsArray().Select(value => Convert<T>(value, key));

    /// <summary>An object whose members are called by the ids of things.</summary>
    public IEnumerable<(uint Id, T Measure)> MeasuresById<T>(string key)
        where T : INumber<T> =>
        values[key].AsObject().Select(member => (Convert<uint>(member.Key, key), Measure(Convert<T>(member.Value, key), key)));

    private static T Convert<T>(JValue value, string key)
        where T : INumber<T>
    {
        T number;
        try
        {
            number = T.CreateChecked(value.AsDouble() ?? throw Refusal(key, "is no number"));
        }
        catch (OverflowException)
        {
            throw Refusal(key, "is out of range");
        }
        return T.IsFinite(number) ? number : throw Impossible(key);
    }

    private static T Measure<T>(T number, string key)
        where T : INumber<T> => T.IsNegative(number) ? throw Impossible(key) : number;

    private static TalvoException Impossible(string key) =>
        new($"'{key}' cannot come from a run.", TalvoServerErrorCode.InvalidPlayerStats);

    private static TalvoException Refusal(string key, string fault) => new($"'{key}' {fault}.", TalvoServerErrorCode.ParameterError);
}
