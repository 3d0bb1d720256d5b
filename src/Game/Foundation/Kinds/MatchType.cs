namespace Vantaro;

public enum MatchType { SinglePlayer, MultiPlayer, PassAndPlay, Tutorial, HitTargets, ReturnBalls }

/// <summary>A bare racket that follows the finger, or a whole character.</summary>
public enum PlayerType { Racket, Avatar }

public enum RoomLook { LivingRoomReflect128, LivingRoomReflect256, LivingRoomReflectWithBaked256, LivingRoomWithBakedReflections, ClubRoom }
