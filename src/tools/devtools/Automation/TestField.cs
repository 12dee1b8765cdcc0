/*
 * Holds the text shared between test scripts and the code that reads them; InstructionData looks
 * up its entries through keys defined here, so changing a value changes which scripts are
 * understood, while renaming a constant does not.
 */
namespace Talvo.DevTools;

/// <summary>The instruction names and JSON keys of automated test scripts.</summary>
public static class TestField
{
    public const string INSTRUCTION_GET_CURRENT_SCENE = "GetCurrentScene";
    public const string INSTRUCTION_DELAY = "Delay";
    public const string INSTRUCTION_WAIT_FOR_SCENE = "WaitForScene";
    public const string INSTRUCTION_WAIT_FOR_GAMEOBJECT = "WaitForGameObject";
    public const string INSTRUCTION_WAIT_FOR_INACTIVE_GAMEOBJECT = "WaitForInactiveGameObject";
    public const string INSTRUCTION_TAP = "Tap";
    public const string INSTRUCTION_INPUT = "Input";
    public const string INSTRUCTION_RESET_PLAYERPEFS = "ResetPlayerPrefs";
    public const string INSTRUCTION_RESET_TEST_USER = "ResetTestUser";
    public const string INSTRUCTION_GET_GAME_INFO = "GetGameInfo";
    public const string INSTRUCTION_SET_VARIABLE_VALUE = "SetVariableValue";
    public const string INSTRUCTION_GET_VARIABLE_VALUE = "GetVariableValue";
    public const string INSTRUCTION_CHECK_EQUALITY = "CheckEquality";

    public const string TEST_NAME = "testname";
    public const string START_INDEX = "start";
    public const string STOP_INDEX = "stop";
    public const string INSTRUCTIONS = "instructions";
    public const string COMMAND = "command";
    /// <summary>
    /// InstructionData reads an array here: its first element becomes the target, and its last
    /// serves as the expected result when the expected key is absent.
    /// </summary>
    public const string TARGETS = "targets";
    public const string TIMEOUT = "timeout";
    public const string COMMENT = "comment";
    public const string PARAMS = "params";
    public const string EXPECTED = "expected";
    public const string ACTIVE = "active";
    /// <summary>
    /// InstructionData returns this nested object as a plain JObject, not wrapped in another
    /// InstructionData.
    /// </summary>
    public const string INNER_INSTRUCTION1 = "innerInstruction1";
    public const string INNER_INSTRUCTION2 = "innerInstruction2";
}
