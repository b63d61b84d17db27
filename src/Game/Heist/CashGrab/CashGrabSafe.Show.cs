/*
 * Colours the safe for the local player's point of view, and answers outline queries from the same
 * cached RenderOutput. Initialize and PublishOutputs both lead to UpdateRenderOutput, which
 * repaints the meshes only when the cache changes. WarnOwner is called when the networked cash
 * total has dropped, and relies on that cache to tell whether the local player's team was robbed.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Rendering;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

// Whose it is, as the local player sees it.
public sealed partial class CashGrabSafe : IOutlineSource
{
    [Serialized]
    internal Material _blueTeamMaterial = null!;

    [Serialized]
    internal Material _redTeamMaterial = null!;

    [Serialized]
    internal List<Renderer> _safeMeshes = [];

    [Inject]
    private SimulationModel _simulationModel = null!;

    [Inject]
    private Locator<IPlayerAlerts> _alertsLocator = null!;

    [Inject]
    private Locator<TheftLamps> _lampsLocator = null!;

    /// <summary>
    /// Starts with Active false, while each output built later has it true, so the first one
    /// differs and paints the meshes.
    /// </summary>
    private RenderOutput _renderOutput;

    OutlineFacts IOutlineSource.OutlineFacts =>
        (_renderOutput.Active ? OutlineFacts.SafeActive : OutlineFacts.None)
        | (_renderOutput.SameTeamAsLocalPlayer ? OutlineFacts.SafeOfLocalTeam : OutlineFacts.None);

    public RenderOutput GetRenderOutput() => _renderOutput;

    protected override void PublishOutputs() => UpdateRenderOutput();

    private void UpdateRenderOutput()
    {
        // Without a local player there is no team to compare with, so the cache and the colours
        // stay as they are until a later call.
        if (_simulationModel.LocalPlayer.Value is null)
        {
            return;
        }

        var output = new RenderOutput(Active: true, _simulationModel.LocalPlayerTeam.Value == Team);
        if (output == _renderOutput)
        {
            return;
        }

        _renderOutput = output;
        foreach (var mesh in _safeMeshes)
        {
            RendererUtils.RenderTeamColours(_blueTeamMaterial, _redTeamMaterial, mesh, output.SameTeamAsLocalPlayer);
        }
    }

    private void WarnOwner()
    {
        // False until a first output has been built, so a drop in cash before then raises no
        // alert.
        if (_renderOutput.SameTeamAsLocalPlayer && _alertsLocator.TryGetInstance(out var alerts))
        {
            alerts.CreateSafeRobbedAlert();
        }
    }

    public readonly record struct RenderOutput(bool Active, bool SameTeamAsLocalPlayer);
}
