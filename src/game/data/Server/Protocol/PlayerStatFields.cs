/*
 * Shares one spelling of each statistic's JSON key between the code that reads it and the code
 * that writes it. The values are compile-time constants, so an assembly that uses one keeps the
 * old text until it is rebuilt.
 */
namespace Talvo.Definitions;

/// <summary>JSON fields of the player statistics.</summary>
public static class PlayerStatFields
{
    public const string SCORE = "score";
    public const string DISTANCE = "distance";
    public const string COLLECTED_CURRENCY = "collcurrency";
    public const string BEST_SCORE = "bestscore";
    public const string BEST_DISTANCE = "bestdistance";
    public const string BEST_COLLECTED_CURRENCY = "bestcollcurrency";
    public const string TOTAL_DISTANCE = "total_distance";
    public const string MAX_DISTANCE = "max_distance";
    public const string MAX_SCORE = "max_score";
    public const string TOTAL_RUNLENGTH = "total_runlength";
    public const string MAX_RUNLENGTH = "max_runlength";
    public const string MAX_LEAGUE = "max_league";
    public const string CHARACTERS_USED = "chars_used";
    public const string VEHICLE_TIMES = "vehicle_times";
    public const string PIGEONTIMES = "pigeon_times";
    /// <summary>
    /// Camel case, unlike total_runlength and max_runlength. JSON names are case-sensitive, so the
    /// mixed spellings must stay as they are.
    /// </summary>
    public const string RUNLENGTH = "runLength";
    public const string VEHICLETIME = "vehicleTime";
}
