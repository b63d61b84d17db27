/*
 * Answers the base class's question about build quality from SystemInformation.
 */
using Legacy.Rooms;
using Legacy.Settings;

namespace Legacy.Arcade;

/// <inheritdoc/>
public sealed class ArcadeQuality : LODManagerComponent
{
    protected override bool IsHighQualityBuild() => SystemInformation.IsHighQualityBuild;
}
