using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Authentication;

/// <summary>Links the method whose entry is pressed, under the sign-in's loading screen.</summary>
public sealed class LinkWithSelectedAuthMethod : Component, IPostInject
{
    [Serialized]
    internal AuthMethodCollectionPresenter _authMethodCollectionPresenter = null!;

    [Inject]
    private AuthFacade _authFacade = null!;

    [Inject]
    private LoadingRoot _loadingRoot = null!;

    [Inject]
    private IRestartGame _mainMenusLauncher = null!;

    [Inject]
    private AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private ILogger _logger = null!;

    private bool _isLinking;

    public void PostInject() =>
        _authMethodCollectionPresenter.AuthMethodSelected.Subscribe(method => Link(method).Forget()).AddTo(SceneObject);

    private async Task Link(AuthMethod method)
    {
        if (_isLinking)
        {
            return;
        }

        _isLinking = true;
        try
        {
            await _loadingRoot.DisplayTaskProgress(
                nameof(LinkWithSelectedAuthMethod),
                LoadingType.Authentication,
                progress => _authFacade.Link(method, progress)
            );
        }
        catch (ForceRestartException restart)
        {
            _logger.LogError(
                "LinkWithSelectedAuthMethod handling ForceRestartException for {0} ({1})",
                method,
                restart.Message
            );
            _mainMenusLauncher.RestartGame(restart.Message);
        }
        catch (Exception declined) when (declined is OperationCanceledException or AccountLinkFailedException)
        {
            _logger.LogInformation("The player has not gone through with linking {0}.", method);
        }
        catch (Exception failure)
        {
            _logger.LogError(failure, "Linking {0} has failed.", method);
            await _asyncPopupUtils.ShowNotice("LINK_FAILED_TITLE", "LINK_FAILED_DESCRIPTION", "OK");
        }
        finally
        {
            _isLinking = false;
        }
    }
}
