namespace Korvat.GUIEngine.Components;

/// <summary>A component that follows one field of one model, both given by name.</summary>
public interface IDataBinding
{
    /// <summary>Binds to a row of the container's model; -1 means the model's cursor.</summary>
    void SetDataContainer(IDataContainer? container, int index);
    string GetDataModelName();

    /// <summary>Takes effect at the next binding.</summary>
    void SetDataModelName(string name);

    /// <summary>Returns null while the component is unbound.</summary>
    IField? GetField();
    string GetFieldName();

    /// <summary>Takes effect at the next binding.</summary>
    void SetFieldName(string name);
}
