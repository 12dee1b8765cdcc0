/*
 * Marks the editing state of content; a new BalanceSheet starts as Actual.
 */
namespace Talvo.Definitions;

public enum ContentStatus
{
    Actual = 1,
    New = 2,
    Modified = 3,
    Deleted = 4,
    ForceUpload = 5,
}
