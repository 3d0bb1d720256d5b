namespace Vantaro;

/// <summary>The match that a ball belongs to. The ball only carries the reference, for those who are handed the ball.</summary>
public interface IBallMatch;
