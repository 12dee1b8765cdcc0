using System.Collections.Concurrent;
using System.Reflection;

namespace Korvat.GUIEngine;

/// <summary>
/// One row of a <see cref="DataModel{T}"/>. A subclass declares its bindable fields as public members, and this constructor creates them:
/// <c>public DataField Title = null!;</c>. Members that hold nested models must be given their model by an initializer.
/// </summary>
public class DataRow
{
    private static readonly ConcurrentDictionary<Type, ConstructorInvoker> _constructors = new();
    private readonly OrderedDictionary<string, IField> _dataFieldValues = [];
    private readonly Dictionary<string, IDataModel> _dataModels = [];

    public DataRow()
    {
        foreach (var (name, member) in PublicMembers.Of(GetType()))
        {
            if (member.FieldType.IsAssignableTo(typeof(IField)))
            {
                var field = (IField)_constructors.GetOrAdd(member.FieldType, FindConstructor).Invoke(this);
                _dataFieldValues.Add(name, field);
                member.SetValue(this, field);
            }
            else if (member.FieldType.IsAssignableTo(typeof(IDataModel)) && member.GetValue(this) is IDataModel model)
                _dataModels[name] = model;
        }
    }

    /// <summary>The index of the entry template that a list container shows this row with.</summary>
    public int Type { get; set; }

    /// <summary>The names of the bindable fields, in member order.</summary>
    public IReadOnlyList<string> Fields => _dataFieldValues.Keys;

    /// <summary>Null for an unknown name. Setting it changes what bindings find; the member keeps its field.</summary>
    public IField? this[string name]
    {
        get => _dataFieldValues.GetValueOrDefault(name);
        set => _dataFieldValues[name] = ContainsKey(name) ? value! : throw new KeyNotFoundException("Field not exists");
    }

    public bool ContainsKey(string name) => _dataFieldValues.ContainsKey(name);

    /// <summary>Returns the nested models by member name.</summary>
    public IReadOnlyDictionary<string, IDataModel> GetDataModels() => _dataModels;

    private static ConstructorInvoker FindConstructor(Type fieldType) =>
        ConstructorInvoker.Create(
            Array.Find(fieldType.GetConstructors(), found => found.GetParameters() is [var only] && only.ParameterType == typeof(DataRow))
                ?? throw new MissingMethodException($"Specified constructor not found for type: {fieldType.Name}")
        );
}
