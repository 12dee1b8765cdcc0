namespace Talvo.Definitions;

/// <summary>The environments that a server may run as. Their names begin the keys of local preferences.</summary>
public enum EnvironmentType
{
    NONE = 0,
    DEV = 1,
    TEST = 2,
    PRODUCTION = 3,
    INTERNAL_TEST = 4,
}
