namespace Korvat.GUIEngine.Components;

/// <summary>Offers data models by name to the binding components below it.</summary>
public interface IDataContainer
{
    /// <param name="force">Collects the models again instead of returning the cached names.</param>
    List<string> GetDataModelNames(bool force);

    /// <summary>Returns null for an unknown name.</summary>
    IDataModel? GetDataModel(string name);
    IReadOnlyDictionary<string, IDataModel> GetDataModels();
}
