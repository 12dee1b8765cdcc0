using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>Something that runs and menus count; its id is one of <see cref="Objectives.ObjectiveKeys"/>.</summary>
public class ObjectiveData(JObject row) : BalanceData(row);
