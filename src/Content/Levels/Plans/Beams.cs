using Content.Geometry;

namespace Content.Levels;

/// <summary>What carries a ceiling, in metres.</summary>
internal sealed record Beams(Paint Paint, float Spacing = 2.4f, float Width = 0.2f, float Depth = 0.22f);
