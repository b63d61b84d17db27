using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>One way to play a queue; the asset lookup lists it under the id that the queue names.</summary>
public sealed partial class MatchConfigAsset : DataAsset;
