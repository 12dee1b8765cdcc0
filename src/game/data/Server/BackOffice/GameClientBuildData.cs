/*
 * Describes one client build as plain data; Platform and Environment are text here, not enum
 * values.
 */
namespace Talvo.Model;

public class GameClientBuildData
{
    public int Id { get; set; }
    public string BuildNumber { get; set; } = "";
    public string Platform { get; set; } = "";
    public DateTime Date { get; set; }
    public string Comment { get; set; } = "";
    public string Environment { get; set; } = "";
}
