using Talvo.Balance.Utils;

namespace Talvo.Content.Balance;

/// <summary>Gathers what is wrong with the tables, so that an author hears of everything at once, each with its line.</summary>
internal sealed class FaultList
{
    private readonly Dictionary<uint, string> _places = [];
    private readonly List<string> _faults = [];

    /// <summary>Says where a row stands. The row 0.0.0 of a kind is its whole table.</summary>
    public void Mark(uint row, string place) => _places[row] = place;

    public string PlaceOf(uint row) => _places.GetValueOrDefault(row) ?? _places[BalanceUtils.GetID(BalanceUtils.GetKind(row), 0, 0, 0)];

    public void Add(string place, string fault) => _faults.Add($"{place}: error : {fault}");

    public void Catch(string place, Action work)
    {
        try
        {
            work();
        }
        catch (FormatException fault)
        {
            Add(place, fault.Message);
        }
    }

    public void ThrowIfAny()
    {
        if (_faults.Count > 0)
            throw new InvalidDataException($"There are faults in what is authored.\n{string.Join('\n', _faults)}");
    }
}
