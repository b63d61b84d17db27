using RadazUvodarIderezi.Scripts.Ai;

namespace Content.Levels;

/// <summary>Where somebody who crouches is hidden from one side, and can shoot to that side when he stands up.</summary>
[Serializable]
internal sealed record CoverSpot(Vector3 Position, Vector3 Facing, CoverPose Crouching, CoverPose Standing);
