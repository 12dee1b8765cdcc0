namespace Korvat.GUIEngine;

/// <summary>A <see cref="DataModel{T}"/> as binding components see it. A row index of -1 means the cursor.</summary>
public interface IDataModel
{
    /// <summary>Returns the field names of the row at the cursor.</summary>
    IReadOnlyList<string> GetFields();

    /// <summary>Returns null if there is no such row or field.</summary>
    IField? GetFieldByName(string fieldName, int index);

    /// <summary>Also returns null, and logs an error, if the field is not a <typeparamref name="U"/>.</summary>
    U? GetFieldByName<U>(string fieldName, int index)
        where U : class, IField;

    /// <summary>Returns null for an index past the last row.</summary>
    DataRow? GetDataRow(int index);

    /// <param name="action">Receives the new row's type.</param>
    void AddAppendAction(Action<int> action);
    void RemoveAppendAction(Action<int> action);

    /// <param name="action">Receives the removed row's index.</param>
    void AddRemoveAction(Action<int> action);
    void RemoveRemoveAction(Action<int> action);
    void AddClearAction(Action action);
    void RemoveClearAction(Action action);
    void AddUpdateMaskAction(Action action);
    void RemoveUpdateMaskAction(Action action);
}
