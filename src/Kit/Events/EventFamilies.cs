namespace Drennic.Events;

/// <summary>The flow of the game, the HUD, signing in, the story, rewards.</summary>
public abstract class CoreGameEvent : CatalogueEvent;

/// <summary>The merge board and its storage.</summary>
public abstract class MergeGameEvent : CatalogueEvent;

public abstract class TutorialEvent : CatalogueEvent;

public abstract class PopupEvent : CatalogueEvent;

/// <summary>Balances, and how the HUD shows them.</summary>
public abstract class CurrencyEvent : CatalogueEvent;

/// <summary>Tethers at points of interest.</summary>
public abstract class TetherEvents : CatalogueEvent;

/// <summary>Rewarded ads.</summary>
public abstract class AdEvent : CatalogueEvent;

public abstract class ShopEvent : CatalogueEvent;

/// <summary>The chat in which the story is told.</summary>
public abstract class NimbaraMessengerEvent : CatalogueEvent;

/// <summary>The platform's game service.</summary>
public abstract class GameServiceEvent : CatalogueEvent;

/// <summary>The play simulator.</summary>
public abstract class SimulatorEvent : CatalogueEvent;
