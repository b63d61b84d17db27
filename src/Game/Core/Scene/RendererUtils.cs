/*
 * Picks a material by whether the renderer belongs to the local team, so blue means one's own side
 * on every screen.
 */
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.Core;

public static class RendererUtils
{
    public static void RenderTeamColours(
        Material blueTeamMaterial,
        Material redTeamMaterial,
        Renderer renderer,
        bool isOnLocalTeam
    ) => renderer.SharedMaterial = isOnLocalTeam ? blueTeamMaterial : redTeamMaterial;
}
