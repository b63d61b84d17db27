using Content.Geometry;

namespace Content.Levels;

/// <summary>Frames for dressing a planned room, in the plan's own metres. Heights are above the room's floor.</summary>
internal static class PlanPlacing
{
    extension(LevelBuilder level)
    {
        public MeshBuilder.Scope In(PlanRoom room, float x, float z, float height = 0, float yaw = 0) =>
            level.At(x, room.Floor + height, z, yaw);

        /// <summary>Under the ceiling.</summary>
        public MeshBuilder.Scope Under(PlanRoom room, float x, float z, float yaw = 0) =>
            level.At(x, room.Bounds.Max.Y, z, yaw);

        /// <summary>On a wall, which is then at z = 0, where x or z of the plan is <paramref name="along"/>.</summary>
        public MeshBuilder.Scope OnWall(PlanRoom room, Side side, float along, float height = 0)
        {
            var (min, max) = (room.Bounds.Min, room.Bounds.Max);
            var (x, z) = side switch
            {
                Side.North => (along, max.Z),
                Side.South => (along, min.Z),
                Side.East => (max.X, along),
                _ => (min.X, along),
            };
            return level.At(x, room.Floor + height, z, yaw: (int)side);
        }
    }
}
