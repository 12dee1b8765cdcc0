namespace Talvo.Art.Painting;

/// <summary>Colours and sizes of paving slabs, in pixels.</summary>
public sealed record PavingStyle(Color Light, Color Dark, int Rows, float Shortest, float Longest, float Joint = 1.5f);
