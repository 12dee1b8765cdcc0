namespace Talvo.Bosses;

/// <summary>A ray of fixed length.</summary>
public class BaseRay : Ray;
