using Talvo.Balance.Utils;

namespace Talvo.Content.Balance;

/// <summary>Collects table errors with their file and line, so that the build reports all of them at once.</summary>
internal sealed class FaultList
{
    private readonly Dictionary<uint, string> _places = [];
    private readonly List<string> _faults = [];

    /// <summary>Records a row's source location. Row 0.0.0 of a kind stands for the whole table.</summary>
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
            throw new InvalidDataException($"The authored tables contain errors.\n{string.Join('\n', _faults)}");
    }
}
