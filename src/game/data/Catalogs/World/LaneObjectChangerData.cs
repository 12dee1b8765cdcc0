/*
 * Lists lane object swaps, each with a source name, a target name and a condition. Callers get the
 * whole list and must test the condition themselves.
 */
using Stage;

namespace Talvo.Data;

/// <summary>Replaces one lane object with another, both given by prefab name.</summary>
[Authored]
public class LaneObjectChangerData : IData
{
    /// <summary>
    /// Internal so that only this assembly can assign it; other code reads the property.
    /// </summary>
    [Authored]
    internal string _laneObjectFromChange = "";

    [Authored]
    internal string _laneObjectToChange = "";

    [Authored]
    internal LaneObjectChangeCondition _condition;

    public string LaneObjectFromChange => _laneObjectFromChange;
    public string LaneObjectToChange => _laneObjectToChange;
    public LaneObjectChangeCondition Condition => _condition;

    /// <summary>
    /// Hands out the catalog's own array, so callers must not modify it.
    /// </summary>
    public static LaneObjectChangerData[] GetChangerDatas() => AssetDataBase.All<LaneObjectChangerData>(DataBaseType.LaneObjectChangers);
}

public class LaneObjectChangerDatabase : DataBase<LaneObjectChangerData>;
