namespace Talvo.Data;

/// <summary>An entry of a catalog.</summary>
public interface IData;
