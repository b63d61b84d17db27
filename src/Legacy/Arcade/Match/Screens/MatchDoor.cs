/*
 * Leads a player out of the match. The menu key reaches Ask, which warps to the menu at once if
 * the match is gone and otherwise asks first. Neither path ends the session itself: Leave does,
 * when the level loader announces a load, so a load begun elsewhere ends the match as well.
 */
using Engine.Input;
using Engine.Scenes;
using Legacy.Scenes;
using Legacy.Settings;
using Legacy.Texts;
using Legacy.Ui;
using static Legacy.Scenes.LevelLoaderData;

namespace Legacy.Arcade.Match;

/// <summary>Asks whoever wants to leave the match, and ends it for them as soon as the way elsewhere is dark.</summary>
internal sealed class MatchDoor : Component
{
    public ArcadeEyes Eyes { get; set; } = null!;

    protected override void OnEnable() => LevelLoader.Events.OnBeforeStartEngineLevelLoad += Leave;

    /// <summary>
    /// The loader's event can outlast this component, and without this a later load would call
    /// Leave on it again.
    /// </summary>
    protected override void OnDisable() => LevelLoader.Events.OnBeforeStartEngineLevelLoad -= Leave;

    protected override void Start() =>
        Eyes
            .SceneObject.Require<ArcadeInput>()
            .RegisterButtonStateChanged(
                ActionControlType.Menu,
                state =>
                {
                    // Other phases of the same press are ignored, so holding the key does not ask
                    // again.
                    if (state.m_Phase == TouchPhase.Began)
                    {
                        Ask();
                    }
                }
            );

    private void Ask()
    {
        if (Eyes.IsTyping || Eyes.IsAsked || LevelLoader.IsLoadingOrWarping)
        {
            return;
        }

        Application.Input.Mouse.IsLocked = false;
        if (Eyes.Guest?.Phase == MatchPhase.Gone)
        {
            // Nothing is left to stay for.
            LevelLoader.Warp2(ArcadeLevels.Menu);
            return;
        }

        // Set before the question is shown and cleared by either answer. Meanwhile Ask returns
        // early and the chat line does not open.
        Eyes.IsAsked = true;
        PopUp.Instance!.Show(
            TextBase.GetRaw("Input_Exit"),
            TextBase.GetRaw("Arcade_Leave"),
            PopUp.Buttons.OK | PopUp.Buttons.Cancel,
            answer =>
            {
                Eyes.IsAsked = false;
                if (answer == PopUp.Buttons.OK)
                {
                    LevelLoader.Warp2(ArcadeLevels.Menu);
                }
            }
        );
    }

    private void Leave(Levels level)
    {
        ArcadeSession.Leave();
        SceneObject.Root.Destroy();
    }
}
