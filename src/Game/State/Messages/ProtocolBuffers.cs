using ProtoBuf;

// Times are written as the well-known Timestamp.
[module: CompatibilityLevel(CompatibilityLevel.Level300)]
