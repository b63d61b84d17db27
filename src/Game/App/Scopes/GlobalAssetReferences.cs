/*
 * Keeps the references to the scenes of the scopes, the built-in texts, the mixer and the
 * tutorial's milestones in one data asset. BootstrapScope holds it as a serialized field and
 * registers it, so it can be injected from the start. The values are set through serialization,
 * and the public properties only read them.
 */
using Engine.Audio;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Showcase;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The content that the shell needs before there is an asset lookup.</summary>
public sealed class GlobalAssetReferences : DataAsset
{
    /// <summary>
    /// The scopes are held as references to scenes, and not as the scenes themselves.
    /// </summary>
    [Serialized]
    internal AssetReference<SceneObject> _globalScope = null!;

    [Serialized]
    internal AssetReference<SceneObject> _mainMenusScope = null!;

    [Serialized]
    internal AssetReference<BankTour> _menuBackdrop = null!;

    [Serialized]
    internal AssetReference<SceneObject> _matchScope = null!;

    [Serialized]
    internal AssetReference<SceneObject> _dedicatedServerScope = null!;

    [Serialized]
    internal AssetReference<LoadingTipDataAsset> _loadingTipsData = null!;

    /// <summary>
    /// The texts are held directly and not through an AssetReference, unlike the loading tips.
    /// </summary>
    [Serialized]
    internal TextAsset _builtInLocalisationKeys = null!;

    /// <summary>
    /// Starts as an empty list, so without assigned texts it can still be enumerated.
    /// </summary>
    [Serialized]
    internal List<TextAsset> _builtInLocalisationValues = [];

    [Serialized]
    internal AudioMixer _audioMixer = null!;

    [Serialized]
    internal TutorialMilestoneAsset _tutorialHeistMilestone = null!;

    /// <summary>
    /// Empty unless assigned, so a loop over it does nothing instead of failing on null.
    /// </summary>
    [Serialized]
    internal TutorialMilestoneAsset[] _tutorialEndMilestones = [];

    /// <summary>The steps of the menu tutorial, each after those that it depends on.</summary>
    [Serialized]
    internal TutorialMilestoneAsset[] _frontendTutorialMilestones = [];

    [Serialized]
    internal TutorialMilestoneAsset[] _upgradeStarterRifleMilestones = [];

    /// <summary>
    /// Each property reads its field anew, so none of them holds a copy.
    /// </summary>
    public AssetReference<SceneObject> GlobalScope => _globalScope;
    public AssetReference<SceneObject> MainMenusScope => _mainMenusScope;
    public AssetReference<BankTour> MenuBackdrop => _menuBackdrop;
    public AssetReference<SceneObject> MatchScope => _matchScope;
    public AssetReference<SceneObject> DedicatedServerScope => _dedicatedServerScope;
    public AssetReference<LoadingTipDataAsset> LoadingTipsData => _loadingTipsData;
    public TextAsset BuiltInLocalisationKeys => _builtInLocalisationKeys;
    /// <summary>
    /// The same list under a type that has no methods for changing it; a change to the field's list
    /// shows through here.
    /// </summary>
    public IReadOnlyList<TextAsset> BuiltInLocalisationValues => _builtInLocalisationValues;
    public AudioMixer AudioMixer => _audioMixer;

    /// <summary>Until it is completed, the game starts into the tutorial heist.</summary>
    public TutorialMilestoneAsset TutorialHeistMilestone => _tutorialHeistMilestone;
}
