/*
 * Pairs a region with the URL of its server for measuring connection quality.
 */
namespace Backend.MultiplayerModels;

public sealed class QosServer
{
    public string? Region { get; set; }
    public string? ServerUrl { get; set; }
}
