namespace Talvo.Data;

/// <summary>Where news lie in the storage.</summary>
public static class NewsUtils
{
    public static string GenerateNewsFilePath(string newsFolder) => $"{newsFolder}/";

    public static string GenerateFileName(int id) => $"{id}.txt";
}
