namespace Engine.Ui;

public enum Direction
{
    Left,
    Right,
    Up,
    Down,
}

internal static class Directions
{
    extension(Direction direction)
    {
        public Axis Axis => direction <= Direction.Right ? Axis.Horizontal : Axis.Vertical;

        /// <summary>1 for right and up.</summary>
        public int Sign => direction is Direction.Right or Direction.Up ? 1 : -1;
    }
}
