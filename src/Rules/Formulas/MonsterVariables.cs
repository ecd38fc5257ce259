namespace Trovanites.Rules;

/// Constants of the monster curves.
public sealed record MonsterVariables(
    float GoldenMonsterBaseChance,
    float DamageW, float DamageX, float DamageY, float DamageZ, float DamageZ2,
    int DamageZExpLimit, int DamageZ2ExpLimit, float DamageA,
    int DamageCurveLevel, int DamageCurveLevel2, int DamageCurveLevel3, float DamageBossMultiplier,
    float HealthW, float HealthX, float HealthY, float HealthZ, float HealthZ2,
    int HealthZExpLimit, int HealthZ2ExpLimit,
    int HealthCurveLevel, int HealthCurveLevel2, int HealthCurveLevel3, float HealthBossMultiplier,
    float GoldX, float GoldY, int GoldYExpLimit, float GoldBossMultiplier);
