namespace Content.Lighting;

/// <summary>Light that reaches a sample, and the sum of the directions that it comes from, weighted by brightness.</summary>
internal readonly record struct Arrival(Vector3 Light, Vector3 Pull)
{
    /// <summary>The longer, up to 1, the more all light comes from there.</summary>
    public Vector3 Direction => Pull / Math.Max(Vector3.Sum(Light), 1e-6f);

    public static Arrival From(Vector3 towards, Vector3 light) => new(light, towards * Vector3.Sum(light));

    public static Arrival operator +(Arrival a, Arrival b) => new(a.Light + b.Light, a.Pull + b.Pull);

    public static Arrival operator *(Arrival a, float factor) => new(a.Light * factor, a.Pull * factor);
}
