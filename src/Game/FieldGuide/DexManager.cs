namespace Nimbara.UI.Dex;

/// <summary>Sets up the field guide when the game is ready.</summary>
public sealed class DexManager : Component
{
    private readonly DexModel dexModel = DexModel.Load();
    private DexController? dexController;

    public void Initialze()
    {
        dexController?.UnBind();
        dexController = new DexController();
        dexController.Initialize(dexModel);
        dexController.Bind();
    }

    protected override void OnCreated() => EventManager.SubscribeEventListener<CoreInitializedEvent>(OnCoreInitialized);

    protected override void OnDestroyed()
    {
        EventManager.UnsubscribeEventListener<CoreInitializedEvent>(OnCoreInitialized);
        dexController?.UnBind();
    }

    private void OnCoreInitialized(CoreInitializedEvent e) => Initialze();
}
