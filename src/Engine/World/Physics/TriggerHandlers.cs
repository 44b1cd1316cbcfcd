namespace Nimbara.Engine;

// A component hears what its object's colliders meet by implementing these.

public interface ITriggerEnter { void OnTriggerEnter(Collider other); }

/// <summary>Also when the other one was switched off or destroyed.</summary>
public interface ITriggerLeave { void OnTriggerLeave(Collider other); }
