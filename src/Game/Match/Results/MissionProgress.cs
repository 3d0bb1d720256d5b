namespace Vantaro;

/// <summary>How far a match has taken the story's next goal, from 0 to 1. The default is no goal.</summary>
public readonly record struct MissionProgress(string? Name, float Before, float After);
