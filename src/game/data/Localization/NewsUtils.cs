namespace Talvo.Data;

/// <summary>Storage paths of news files.</summary>
public static class NewsUtils
{
    public static string GenerateNewsFilePath(string newsFolder) => $"{newsFolder}/";

    public static string GenerateFileName(int id) => $"{id}.txt";
}
