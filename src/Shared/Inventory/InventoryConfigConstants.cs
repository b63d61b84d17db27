/*
 * Holds shared ids for two progression tracks and the default side job, built once from their
 * text.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

public static class InventoryConfigConstants
{
    public static readonly ShortId PrimaryProgressionTrackId = new("PrimaryProgressionTrack");
    public static readonly ShortId TesselPassProgressionTrackId = new("TesselPass");
    public static readonly ShortId DefaultSideJobId = new("DefaultSideJob");
}
