using Engine.Animation;
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The model of a firearm in one view: its skin, its attachments and its named points.</summary>
public sealed partial class FirearmRenderer : Component
{
    public const string AlignmentName = "AimDownSightsAlignment";
    public const string ShadeName = "EyepieceShade";

    /// <summary>How far a firearm is raised when the shade begins to close, and how much wider it is then.</summary>
    private const float ShadeBegins = 0.6f;
    private const float ShadeWidth = 10;

    [Serialized]
    internal Renderer[] _meshRenderers = [];

    [Serialized]
    internal AnimationMixer _animPlayer = null!;

    [Serialized]
    internal Transform? _muzzleTransform;

    [Serialized]
    internal Transform? _sightTransform;

    [Serialized]
    internal Transform? _magazineTransform;

    [Serialized]
    internal Transform? _gripTransform;

    [Serialized]
    internal SceneObject? _magazineObject;

    [Serialized]
    internal SceneObject? _ironSightObject;

    /// <summary>Where the eye belongs behind the firearm's own sight.</summary>
    [Serialized]
    internal Transform? _aimDownSightsAlignmentTransform;

    private AttachmentRenderer? _sightAttachment;
    private Transform? _eyepieceShade;
    private bool _hasMagazineAttachment;

    public AnimationMixer AnimPlayer => _animPlayer;

    /// <summary>The point on the line of sight that comes to lie on the eye's near plane when aiming.</summary>
    public Transform? AimDownSightsAlignmentTransform =>
        _sightAttachment is { } sight && sight.SceneObject.IsWithin(SceneObject)
            ? sight.Transform.FindInChildren(AlignmentName)
            : _aimDownSightsAlignmentTransform;

    public void Init(Transform parent) => Transform.SetParentWithLocalIdentity(parent);

    public void SetSkin(FirearmSkin skin, ViewContext view) =>
        _meshRenderers.SetSharedMaterial(skin.MaterialSelector.GetView(view));

    public void SetAttachments(AttachmentCategory category, AttachmentRenderer attachment)
    {
        switch (category)
        {
            case AttachmentCategory.Muzzle:
                Mount(attachment, _muzzleTransform, "muzzle");
                return;
            case AttachmentCategory.Grip:
                Mount(attachment, _gripTransform, "grip");
                return;
            case AttachmentCategory.Magazine:
                _hasMagazineAttachment = Mount(
                    attachment,
                    _magazineObject is null ? null : _magazineTransform,
                    "magazine"
                );
                return;
            case AttachmentCategory.Sight:
                _sightAttachment = Mount(attachment, _sightTransform, "sight") ? attachment : null;
                return;
            case AttachmentCategory.Barrel or AttachmentCategory.Gadget or AttachmentCategory.Stock:
                _logger.LogWarning(
                    "{Name} - There is currently no implementation to attach {Category} attachments.",
                    Name,
                    category
                );
                break;
            case not AttachmentCategory.Ammo:
                _logger.LogError(
                    "{Name} - Trying to connect an attachment with an invalid category - {Category}.",
                    Name,
                    category
                );
                break;
        }

        attachment.SceneObject.IsActive = false;
    }

    /// <summary>Shows the firearm's own magazine and sight unless attachments have taken their places.</summary>
    public void PostSetupAttachments()
    {
        _magazineObject?.IsActive = !_hasMagazineAttachment;
        _ironSightObject?.IsActive = _sightTransform is not { SceneObject.Children.Length: > 0 };
        _hasMagazineAttachment = false;
        var sight = _ironSightObject is { IsActive: true } own ? own : _sightTransform?.SceneObject;
        _eyepieceShade = sight?.Find(ShadeName)?.Transform;
        ShadeEyepiece(0);
    }

    /// <summary>Darkens all round a telescope, closing in on it as it comes to the eye.</summary>
    public void ShadeEyepiece(float aim)
    {
        if (_eyepieceShade is { } shade)
        {
            shade.SceneObject.IsActive = aim > ShadeBegins;
            var width = float.Lerp(ShadeWidth, 1, Scalars.InverseLerp(ShadeBegins, 1, aim));
            shade.LocalScale = new Vector3(width, width, 1);
        }
    }

    private bool Mount(AttachmentRenderer attachment, Transform? mount, string kind)
    {
        if (mount is null)
        {
            _logger.LogError("{Name} - Tried adding {Kind}, but {Kind} transform is null!", Name, kind, kind);
            return false;
        }

        attachment.Transform.SetParentWithLocalIdentity(mount);
        return true;
    }
}
