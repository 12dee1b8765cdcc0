/*
 * Wraps one instruction's JSON object and reads it anew on each property access, so later changes
 * to that object show through, with Find turning missing optional keys into null.
 */
using Korvat.Json;

namespace Talvo.DevTools;

/// <summary>One instruction of an automated test script.</summary>
public sealed class InstructionData(JObject json)
{
    private const string NoResult = "NULL";
    private const int DefaultTimeOut = 5;

    public string Command => json[TestField.COMMAND].AsString();
    public string? Target => Targets?.FirstOrDefault();
    public List<string>? Targets => Find(TestField.TARGETS)?.AsArray().Select(target => target.AsString()).ToList();
    public int TimeOut => json[TestField.TIMEOUT].AsInt(DefaultTimeOut);
    public string? Comment => Find(TestField.COMMENT)?.AsString();
    /// <summary>
    /// Falls back to the last target, then to NoResult: targets [A, B] without an expected key give
    /// B, and an empty target list gives NULL.
    /// </summary>
    public string ExpectedResult => Find(TestField.EXPECTED)?.ToString() ?? Targets?.LastOrDefault() ?? NoResult;
    public JValue? Params => Find(TestField.PARAMS);
    public bool Active => json[TestField.ACTIVE].AsBool(true);
    /// <summary>
    /// False for an empty text or the NoResult marker; a fallback to a last target such as B still
    /// gives true.
    /// </summary>
    public bool CheckResult => ExpectedResult is not ("" or NoResult);
    public JObject? InnerInstructionData1 => Find(TestField.INNER_INSTRUCTION1)?.AsObject();
    public JObject? InnerInstructionData2 => Find(TestField.INNER_INSTRUCTION2)?.AsObject();

    /// <summary>The instruction as JSON with doubled braces, for use as a format string.</summary>
    public string GetJsonData => json.ToString();
    public JObject GetJObjectData => json;

    private JValue? Find(string key) => json.TryGetValue(key, out var value) ? value : null;
}
