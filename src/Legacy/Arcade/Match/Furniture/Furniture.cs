using Engine.Mathematics;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>What of the arcade moves, breaks or runs out while people fight in it.</summary>
internal static class Furniture
{
    private static readonly (TemplateId Template, Vector3 Place, float Yaw)[] Pieces =
    [
        (LegacyNetTemplates.g_door_anim, new(21.7f, 0, 3.6f), 90),
        (LegacyNetTemplates.Glass_Long_LegacyNet, new(14.7f, 0, 10), 90),
        (LegacyNetTemplates.g_teller, new(7, 0, 12.7f), 90),
        (LegacyNetTemplates.g_teller, new(22.4f, 0, 11), -90),
    ];

    public static void Place(Session session)
    {
        foreach (var (template, place, yaw) in Pieces)
        {
            session.Instantiate(template, new(place, Quaternion.Euler(0, yaw)));
        }
    }
}
