using System.Collections;
using Korvat.Logging;

namespace Korvat.GUIEngine;

/// <summary>
/// A view model: a list of rows with a cursor. It starts with one row, which a fixed screen fills through <see cref="DataRow"/>. A list
/// calls <see cref="Clear"/> first and then <see cref="Append"/> for each entry.
/// </summary>
public class DataModel<T> : IDataModel, IEnumerable<T>
    where T : DataRow, new()
{
    private readonly List<T> _dataRows = [];
    private int _cursor;

    public DataModel() => Append(0);

    private event Action<int>? OnAppend;
    private event Action<int>? OnRemove;
    private event Action? OnClear;
    private event Action? OnUpdateMask;

    /// <summary>The row at the cursor.</summary>
    public T DataRow => _dataRows[_cursor];
    public int Count => _dataRows.Count;

    /// <summary>An index equal to <see cref="Count"/> appends a row of type 0.</summary>
    public T this[int index] => index == Count ? Append(0) : _dataRows[index];

    /// <summary>The field of that name in the row at the cursor, or null.</summary>
    public IField? this[string name] => DataRow[name];

    /// <summary>Appends a new row and moves the cursor to it.</summary>
    /// <param name="type">The index of the list's entry template.</param>
    public T Append(int type = 0)
    {
        var row = new T { Type = type };
        _cursor = Count;
        _dataRows.Add(row);
        OnAppend?.Invoke(type);
        return row;
    }

    /// <summary>Appends an existing row and moves the cursor past it.</summary>
    public void Add(T row, int type)
    {
        _dataRows.Add(row);
        _cursor = Count;
        OnAppend?.Invoke(type);
    }

    /// <summary>Removes a row and moves the cursor past the end. An index past the last row is ignored.</summary>
    public void Remove(int index)
    {
        if (index >= Count)
            return;
        _cursor = Count;
        _dataRows.RemoveAt(index);
        OnRemove?.Invoke(index);
    }

    public void Clear()
    {
        _cursor = 0;
        _dataRows.Clear();
        OnClear?.Invoke();
    }

    /// <summary>Asks the bound lists to refresh their clip masks.</summary>
    public void UpdateMask() => OnUpdateMask?.Invoke();

    public void First() => _cursor = 0;

    /// <summary>Moves the cursor past the last row.</summary>
    public void Last() => _cursor = Count;

    /// <summary>Advances the cursor and returns whether it is still on a row.</summary>
    public bool Next() => ++_cursor < Count;

    /// <summary>Moves the cursor back and returns whether it was not negative before.</summary>
    public bool Prior() => _cursor-- >= 0;

    public IReadOnlyList<string> GetFields() => DataRow.Fields;

    public DataRow? GetDataRow(int index) => index < Count ? _dataRows[index] : null;

    public IField? GetFieldByName(string fieldName, int index) => GetDataRow(index == -1 ? _cursor : index)?[fieldName];

    public U? GetFieldByName<U>(string fieldName, int index)
        where U : class, IField
    {
        var field = GetFieldByName(fieldName, index);
        if (field is not (null or U))
            Log.Error(
                "The field {0}.{1} is a {2}, but its binding needs a {3}.",
                typeof(T).Name,
                fieldName,
                field.GetType().Name,
                typeof(U).Name
            );
        return field as U;
    }

    public void AddAppendAction(Action<int> action) => OnAppend += action;

    public void RemoveAppendAction(Action<int> action) => OnAppend -= action;

    public void AddRemoveAction(Action<int> action) => OnRemove += action;

    public void RemoveRemoveAction(Action<int> action) => OnRemove -= action;

    public void AddClearAction(Action action) => OnClear += action;

    public void RemoveClearAction(Action action) => OnClear -= action;

    public void AddUpdateMaskAction(Action action) => OnUpdateMask += action;

    public void RemoveUpdateMaskAction(Action action) => OnUpdateMask -= action;

    public IEnumerator<T> GetEnumerator() => _dataRows.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
