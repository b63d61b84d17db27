namespace Engine.Navigation;

/// <summary>A rectangle of ground, with x and z of two corners.</summary>
/// <remarks>The heights are those of the south-west, south-east, north-west and north-east corner.</remarks>
internal readonly record struct Tile(Vector2 Min, Vector2 Max, Vector4 Heights, uint Penalty, int Tag)
{
    /// <summary>The point on the ground that is nearest to a place seen from above.</summary>
    public Vector3 PointAt(Vector2 place)
    {
        place = Vector2.ClampNative(place, Min, Max);
        var share = (place - Min) / (Max - Min);
        var height = float.Lerp(
            float.Lerp(Heights.X, Heights.Y, share.X),
            float.Lerp(Heights.Z, Heights.W, share.X),
            share.Y
        );
        return new Vector3(place.X, height, place.Y);
    }
}
