using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A quantity counted in runs or menus; its id is an <see cref="Objectives.ObjectiveKeys"/> value.</summary>
public class ObjectiveData(JObject row) : BalanceData(row);
