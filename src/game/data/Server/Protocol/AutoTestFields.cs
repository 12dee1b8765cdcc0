/*
 * Names the JSON fields of the test list and of its test cases. NAME and TEST_CASE_NAME have equal
 * text, as do the two file path fields, so pick by the object being read.
 */
namespace Talvo.Definitions;

/// <summary>JSON fields of the automated test list.</summary>
public static class AutoTestFields
{
    public const string TEST_CASES = "testCases";
    public const string FILE_PATH = "filePath";
    public const string NAME = "name";
    public const string TEST_CASE_ID = "id";
    public const string TEST_CASE_NAME = "name";
    public const string TEST_CASE_DESCRIPTION = "desc";
    public const string TEST_CASE_ORDER = "order";
    public const string TEST_CASE_ACTIVE = "active";
    public const string TEST_CASE_FILEPATH = "filePath";
}
