using System.Linq.Expressions;
using System.Runtime.CompilerServices;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.Content.Screen;

/// <summary>
/// Turns members of row classes into the model and field names that binding components store. Templates are written against a stand-in
/// row, so the compiler checks every name.
/// </summary>
internal static class Bindings
{
    private static readonly ConditionalWeakTable<IField, Names> NamesByField = [];

    /// <param name="model">Selects a model of a view or other data container: <c>view => view.Fields</c>.</param>
    public static ModelBinding<TRow> Model<TContainer, TRow>(Expression<Func<TContainer, DataModel<TRow>>> model)
        where TContainer : IDataContainer
        where TRow : DataRow, new()
    {
        if (model.Body is not MemberExpression { Expression: ParameterExpression, Member.Name: var modelName })
            throw new ArgumentException($"'{model}' must select a member of {typeof(TContainer).Name}.", nameof(model));
        var row = new TRow();
        foreach (var fieldName in row.Fields)
            NamesByField.Add(row[fieldName]!, new(modelName, fieldName));
        return new(modelName, row);
    }

    /// <exception cref="ArgumentException">The field does not belong to a row from <see cref="Model"/>.</exception>
    public static void Bind(IDataBinding binding, IField field)
    {
        if (!NamesByField.TryGetValue(field, out var names))
            throw new ArgumentException("A template can only bind the fields of a row from Row(…) or of a list's entry.", nameof(field));
        binding.SetDataModelName(names.Model);
        binding.SetFieldName(names.Field);
    }

    private sealed record Names(string Model, string Field);
}

/// <summary>A model's member name and the stand-in row whose fields can be bound.</summary>
internal sealed record ModelBinding<TRow>(string Name, TRow Row);
