namespace Talvo.Definitions;

/// <summary>Server environments. Their names prefix the preference keys.</summary>
public enum EnvironmentType
{
    NONE = 0,
    DEV = 1,
    TEST = 2,
    PRODUCTION = 3,
    INTERNAL_TEST = 4,
}
