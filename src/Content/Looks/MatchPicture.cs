/*
 * Builds the match's post-processing manager with its bleed-out effect on the same scene object,
 * so that the manager's field is already set.
 */
using Content.Baking;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Looks;

[Package("Match")]
internal static class MatchPicture
{
    public static Entry<PostProcessingManager> Manager { get; } =
        new(() =>
        {
            var root = new SceneObject("PostProcessing");
            return root.Add(new PostProcessingManager { _bleedOutPostProcessing = root.Add<BleedOutPostProcessing>() });
        });
}
