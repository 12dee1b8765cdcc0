/*
 * Sorts log entries by kind; Plain is the default value.
 */
namespace Stage;

public enum EngineLogKind
{
    Plain,
    Warning,
    Error,
    Assertion,
    Exception,
}
