using Talvo.Balance.Utils;

namespace Talvo.Content.Balance;

/// <summary>Collects table errors with their file and line, so that the build reports all of them at once.</summary>
internal sealed class ErrorList
{
    private readonly Dictionary<uint, string> _locations = [];
    private readonly List<string> _errors = [];

    /// <summary>Records a row's source location. Row 0.0.0 of a kind stands for the whole table.</summary>
    public void SetLocation(uint row, string location) => _locations[row] = location;

    public string LocationOf(uint row) =>
        _locations.GetValueOrDefault(row) ?? _locations[BalanceUtils.GetID(BalanceUtils.GetKind(row), 0, 0, 0)];

    public void Add(string location, string error) => _errors.Add($"{location}: error : {error}");

    public void Catch(string location, Action work)
    {
        try
        {
            work();
        }
        catch (FormatException error)
        {
            Add(location, error.Message);
        }
    }

    public void ThrowIfAny()
    {
        if (_errors.Count > 0)
            throw new InvalidDataException($"The authored tables contain errors.\n{string.Join('\n', _errors)}");
    }
}
