namespace Engine.Net;

/// <summary>The moment that a frame shows: so far from one known tick to the next.</summary>
internal readonly record struct RenderSpan(int From, int To, float Alpha)
{
    public double Ticks => From + (To - From) * (double)Alpha;
}
